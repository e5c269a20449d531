#pragma once

#include "engine/objects/Callback.h"
#include "online/MineCard.h"
#include "ui/CustomWindow.h"

class Text;

struct TwoMines {
    MineFacts other;
    bool hasWaited = false;   // he has left it before
    Callback<bool> onChosen;  // whether he goes on with that one
};

// Shows the player the mine that he plays and another one, from his cloud or left behind earlier, and asks with which
// of them he goes on. If it closes without an answer, he goes on with his own, and the question stays open.
class TwoMinesWindow : public CustomWindow {
public:
    void Init() override;
    void ApplySetup(const TwoMines& mines);
    void Choose(bool isOther);

private:
    // It may stand there for days, and the miners go on.
    void ShowHere();

    Ref<MineCard> here, other;
    Ref<Text> words;
    FIELDS(here, other, words)

    Callback<bool> onChosen;
    METHODS(Choose)
    COMPONENT(TwoMinesWindow, CustomWindow)
};
