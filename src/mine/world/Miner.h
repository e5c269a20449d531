#pragma once

#include <memory>
#include <vector>

#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"

class SpriteAnimaatio;
class SpriteRenderer;
struct Material;

// One of those who stand around the ore and hit it. His first picture is the blow itself, and also how he rests.
class Miner : public Component {
public:
    int jarjestysNro = -1;  // of the upgrade that brought him
    int hahmoInd = -1;      // his place in the mine shop's list

    void AsetaSpritet(const std::vector<Asset<Sprite>>& sprites);
    // None for his usual look.
    void AsetaMat(const std::shared_ptr<Material>& material);
    // From one blow that counts to the next. If that is long, he swings several times for each.
    void AsetaInterval(float seconds);
    void AloitaHakkaus();
    void Lepaa();
    // His pickaxe meets the ore right now.
    void Iske();

private:
    Ref<SpriteRenderer> kroppa;
    Ref<SpriteAnimaatio> hakkausAnim;
    FIELDS(kroppa, hakkausAnim)

    int kuvia = 1;
    COMPONENT(Miner, Component)
};
