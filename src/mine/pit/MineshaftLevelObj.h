#pragma once

#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"

class SpriteRenderer;
class TextLabel;

// A row of the pit. The board at its shaft bears the number of the level, or the sign of a boss.
class MineshaftLevelObj : public Component {
public:
    int Level() const { return level; }
    // What lies deeper than the planet's last level has no number.
    void Init(int newLevel, int maxLevel, bool isBossLevel);
    void SetPicture(Asset<Sprite> picture);
    // The number of a level with something special stands out.
    void SetEmphasised(bool emphasised);

private:
    Ref<SpriteRenderer> mainSr, image;
    Ref<TextLabel> jarjestysNroTeksti;
    float numeronKoko = 0.3f;  // of the number's letters
    FIELDS(mainSr, image, jarjestysNroTeksti, numeronKoko)

    int level = -1;
    COMPONENT(MineshaftLevelObj, Component)
};
