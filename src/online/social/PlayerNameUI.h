#pragma once

#include "engine/objects/Component.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"

// The name by which friends know the player. While he is signed in, a tap changes it.
class PlayerNameUI : public Component {
public:
    void OnEnable() override;
    void OnDisable() override;

private:
    void Refresh();
    void OnChangeUsernameClicked();

    Ref<Text> username;
    Ref<Button> changeUsernameButton;
    FIELDS(username, changeUsernameButton)
    METHODS(OnChangeUsernameClicked)
    COMPONENT(PlayerNameUI, Component)
};
