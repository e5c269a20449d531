#pragma once

#include <string>

#include "engine/data/Asset.h"
#include "engine/numbers/BigDouble.h"
#include "engine/objects/Component.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/PriceButton.h"

// Something to buy again and again, dearer each time.
struct Ware {
    std::string name, info;
    Asset<Sprite> picture;
    BigDouble price;
    double growth = 1.5;

    FIELDS(name, info, picture, price, growth)
};

// One row of the shop: shows a ware, and sells it.
class ShopRow : public Component {
public:
    void Offer(const Ware& newWare);
    bool CanBeBought() const;
    void Buy();
    // Draws the eye to it.
    Routine<void> Swell();

private:
    int& Bought() const;
    BigDouble Price() const;
    void Refresh();

    const Ware* ware = nullptr;
    Ref<Text> name, info;
    Ref<Image> picture;
    Ref<PriceButton> buy;

    FIELDS(name, info, picture, buy)
    METHODS(Buy)
    COMPONENT(ShopRow, Component)
};
