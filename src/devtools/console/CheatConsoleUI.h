#pragma once

#include <string>
#include <vector>

#include "engine/data/Template.h"
#include "engine/objects/Component.h"

class CategoryToggleUI;
class CheatConsolePage;

// The window of the developers' console: a row of tabs, and under each a page that is filled when the console starts.
class CheatConsoleUI : public Component {
public:
    void OnCreate() override;

    // The first page is seen at once. The keys 1, 2, … lead to them in turn.
    CheatConsolePage& AddPage(const std::string& title);
    void SetPage(int i);
    void Hide() { Object().SetActive(false); }

private:
    Ref<GameObject> content;
    Ref<CategoryToggleUI> categoryToggleUI;
    Ref<GameObject> rewards;  // what was given is told there
    FIELDS(content, categoryToggleUI, rewards)

    std::vector<Ref<CheatConsolePage>> pages;
    METHODS(SetPage, Hide)
    COMPONENT(CheatConsoleUI, Component)
};
