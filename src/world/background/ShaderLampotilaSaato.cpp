#include "world/background/ShaderLampotilaSaato.h"

#include "core/DataControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/render/SpriteRenderer.h"
#include "foundation/numbers/Numbers.h"

DEFINE_COMPONENT(ShaderLampotilaSaato)

void ShaderLampotilaSaato::Init() {
    DataControl::Inventory().OnLampotilaMuuttunut.Add(this, &ShaderLampotilaSaato::OnLampotilaMuuttunut);
    OnLampotilaMuuttunut();
}

void ShaderLampotilaSaato::OnLampotilaMuuttunut() {
    float pr = DataControl::Inventory().NykyinenLampotilaPr();  // from 0, on a cold planet, to 1
    if (customAlkuskaalausarvo) pr = (pr - alkuSkaalausarvo) / (1 - alkuSkaalausarvo);
    rend->SetEffect(materialNimi, Clamp01(pr));
}
