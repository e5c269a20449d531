#include "ui/SunnyTile.h"

#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

DEFINE_COMPONENT(SunnyTile)

void SunnyTile::SetInSun(bool inSun) {
    constexpr Color ink{0.165f, 0.188f, 0.267f}, brown{0.541f, 0.416f, 0.173f}, white, blue{0.725f, 0.776f, 0.886f};
    aurinko->SetActive(inSun);
    tausta->SetSprite(inSun ? Sprite::Find("ui/shop/free") : varjossa);
    for (const Ref<Text>& text : nimet) text->SetColor(inSun ? ink : white);
    for (const Ref<Text>& text : infot) text->SetColor(inSun ? brown : blue);
}
