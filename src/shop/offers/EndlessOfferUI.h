#pragma once

#include <memory>
#include <vector>

#include "engine/data/Template.h"
#include "ui/CustomWindow.h"

class Countdown;
class EndlessOfferUIObj;
class ScrollView;
class Text;
struct EndlessOffer;

// The window of a ladder: its steps wind upwards in two columns like a snake, and it opens where the player stands. It
// closes when the ladder's time is over.
class EndlessOfferUI : public CustomWindow {
public:
    static void Open(const std::shared_ptr<const EndlessOffer>& offer);
    void ApplySetup(const std::shared_ptr<const EndlessOffer>& offer);

    const std::shared_ptr<const EndlessOffer>& Offer() const { return offer; }
    const std::vector<Ref<EndlessOfferUIObj>>& UiObjs() const { return uiObjs; }

private:
    void SpawnUIObjs();
    void RefreshUIObjs();
    void OnActiveOffersChange();

    Ref<Text> titleText;
    Ref<Countdown> timeLeftText;
    Template<EndlessOfferUIObj> uiObjPrefab;
    Ref<GameObject> uiObjParent;
    Ref<ScrollView> scrollRect;
    FIELDS(titleText, timeLeftText, uiObjPrefab, uiObjParent, scrollRect)

    std::shared_ptr<const EndlessOffer> offer;
    std::vector<Ref<EndlessOfferUIObj>> uiObjs;
    COMPONENT(EndlessOfferUI, CustomWindow)
};
