#pragma once

#include <optional>
#include <string>

#include "core/Rarity.h"
#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"
#include "online/social/SocialUser.h"

// Whom or what the shop for looks can dress: a miner, or a kind of things at the office.
struct LooksCategory {
    std::string nimi;
    Asset<Sprite> kuva;
    bool isNew = false;
    std::string lock;     // how far the player must come for its looks; empty if he has
    bool closed = false;  // and until then he can't even have a look at them
};

// Something to wear, as the player sees it there.
struct Look {
    std::string nimi, description, note;
    Asset<Sprite> kuva;
    float scale = 1;
    ConsultantLook konsultti;     // for him: all that he wears with it,
    Box lahikuva;                 // and where on him it is, as shares of his picture
    std::optional<float> tahdet;  // of five
    Rarity rarity = Rarity::common;
    double hinta = 0;
    bool owned = false, chosen = false;
    std::string lock;  // where it can be bought first; empty if it can be
};

// What one page of the shop for looks has to offer, category by category: see LooksPageUI, which shows and sells it.
class LooksCatalogue : public Component {
public:
    virtual int CategoryCount() const = 0;
    virtual LooksCategory GetCategory(int category) const = 0;
    virtual void MarkSeen(int) {}
    virtual int LookCount(int category) const = 0;
    virtual int ChosenLook(int category) const = 0;
    virtual Look GetLook(int category, int look) const = 0;
    // Makes it the player's.
    virtual void Add(int category, int look) = 0;
    virtual void Choose(int category, int look) = 0;
    // In its place in the world.
    virtual bool CanPreview(int) const { return false; }
    virtual void Preview(int, int) {}

private:
    COMPONENT(LooksCatalogue, Component)
};
