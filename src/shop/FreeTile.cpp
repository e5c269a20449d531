#include "shop/FreeTile.h"

#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

DEFINE_COMPONENT(FreeTile)

void FreeTile::SetInSun(bool inSun) {
    constexpr Color ink{0.165f, 0.188f, 0.267f}, brown{0.541f, 0.416f, 0.173f}, white, blue{0.725f, 0.776f, 0.886f};
    aurinko->SetActive(inSun);
    tausta->SetSprite(Sprite::Find(inSun ? "ui/shop/free" : "ui/panel-raised"));
    nimi->SetColor(inSun ? ink : white);
    info->Get<Text>()->SetColor(inSun ? brown : blue);
}
