#include "devtools/console/CheatConsoleUI.h"

#include "devtools/console/CheatConsolePage.h"
#include "devtools/console/HotkeyManager.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "ui/CategoryToggleUI.h"
#include "ui/rewards/CoinSplash.h"

DEFINE_COMPONENT(CheatConsoleUI)

void CheatConsoleUI::OnCreate() {
    CoinSplash::Instance()->ShowPanelsIn(rewards);
}

CheatConsolePage& CheatConsoleUI::AddPage(const std::string& title) {
    const int number = static_cast<int>(pages.size());
    const Ref<CheatConsolePage> page = Template<CheatConsolePage>("devtools/Page").Make(content);
    page->Object().SetName(fmt::format("Page {}: {}", number, title));
    page->Object().SetActive(number == 0);
    pages.push_back(page);

    const Ref<Toggle> tab = Template<Toggle>("ui/Tab").Make(Ref<GameObject>(&categoryToggleUI->Object()));
    tab->Object().GetAllBelow<Text>().front()->SetText(title);
    tab->onChange.Add(this, [this, number](bool isOn) {
        if (isOn) SetPage(number);
    });
    if (number == 0) categoryToggleUI->SelectCategory(0);
    const Key key = static_cast<Key>(static_cast<int>(Key::Digit1) + number);
    HotkeyManager::Instance()->Register(
        {key}, [this, number] { SetPage(number); }, fmt::format("Set cheat console page {}", number));
    return *page;
}

void CheatConsoleUI::SetPage(int i) {
    for (int page = 0; page < static_cast<int>(pages.size()); ++page) pages[page]->Object().SetActive(page == i);
    categoryToggleUI->SelectCategory(i);
}
