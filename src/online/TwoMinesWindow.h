#pragma once

#include "engine/objects/Callback.h"
#include "online/MineCard.h"
#include "ui/CustomWindow.h"

struct TwoMines {
    MineFacts inCloud;
    Callback<bool> onChosen;  // whether he goes on with that one
};

// Shows the player the mine on this device and the one in the cloud, and asks with which of them he goes on. If it
// closes without an answer, he goes on with his own, and the question stays open.
class TwoMinesWindow : public CustomWindow {
public:
    void Init() override;
    void ApplySetup(const TwoMines& mines);
    void Choose(bool isClouds);

private:
    // It may stand there for days, and the miners go on.
    void ShowHere();

    Ref<MineCard> here, inCloud;
    FIELDS(here, inCloud)

    Callback<bool> onChosen;
    METHODS(Choose)
    COMPONENT(TwoMinesWindow, CustomWindow)
};
