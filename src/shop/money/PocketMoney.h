#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/data/Enum.h"
#include "engine/numbers/Geometry.h"
#include "engine/routines/Routine.h"
#include "foundation/objects/OnlyInScene.h"
#include "platform/Store.h"

class PriceButton;
class Text;

// How the store treats who buys something: as it should; it declines, or closes its sheet at once; it tells of the
// order half a minute later, twice, or not before it is asked again.
ENUM(StoreMood, fine, declines, cancels, late, twice, silent)

// The store where no phone brings one. Nobody is ever charged: the town's bank gives the player some pocket money each
// month, and its sheet lies over all else and asks whether he wants to spend it.
class PocketMoney : public OnlyInScene<PocketMoney>, public Store {
public:
    void OnCreate() override;
    void OnStart() override;
    void OnUpdate() override;

    void FetchProducts(const std::vector<std::string>& ids) override;
    void FetchPurchases() override;
    void Purchase(const std::string& id) override;
    void Confirm(const std::string& orderId) override;

    // The sheet's buttons.
    void Buy();
    void Cancel();
    bool IsSheetOpen() const { return asked.has_value(); }

    // For developers and tests.
    void SetMood(StoreMood newMood) { mood = newMood; }

private:
    Routine<> OpenAccount();
    void CloseSheet();

    Ref<GameObject> sheet;
    Ref<Text> nameText, leftText, words;
    Ref<PriceButton> buyButton;
    Color enough, tooLittle;  // of what is left
    FIELDS(sheet, nameText, leftText, words, buyButton, enough, tooLittle)

    std::optional<StoreProduct> asked;  // what the sheet is open for
    StoreMood mood = StoreMood::fine;
    METHODS(Buy, Cancel, SetMood)
    COMPONENT(PocketMoney, Component)
};
