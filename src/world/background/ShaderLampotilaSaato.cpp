#include "world/background/ShaderLampotilaSaato.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/ui/Image.h"
#include "foundation/numbers/Numbers.h"

DEFINE_COMPONENT(ShaderLampotilaSaato)
DEFINE_COMPONENT(ShaderLampotilaSaatoUI)

void ShaderLampotilaSaato::Init() {
    DataControl::Inventory().OnLampotilaMuuttunut.Add(this, &ShaderLampotilaSaato::OnLampotilaMuuttunut);
    OnLampotilaMuuttunut();
}

void ShaderLampotilaSaato::OnLampotilaMuuttunut() {
    AsetaMaterial(DataControl::Inventory().NykyinenLampotilaPr());
}

void ShaderLampotilaSaato::AsetaMaterial(float pr) {
    if (customAlkuskaalausarvo) pr = (pr - alkuSkaalausarvo) / (1 - alkuSkaalausarvo);
    rend->SetEffect(materialNimi, Clamp01(pr));
}

void ShaderLampotilaSaatoUI::AsetaMaterial(float pr) {
    img->SetEffect(materialNimi, Clamp01(pr));
}
