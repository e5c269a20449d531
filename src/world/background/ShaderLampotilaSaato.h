#pragma once

#include <string>

#include "core/InitPCComponent.h"

class SpriteRenderer;

// Lets a picture of the world change with the planet's heat, by one of its material's numbers.
class ShaderLampotilaSaato : public InitPCComponent {
public:
    void Init() override;
    void OnLampotilaMuuttunut();

private:
    Ref<SpriteRenderer> rend;
    std::string materialNimi = "grey";
    bool customAlkuskaalausarvo = false;
    float alkuSkaalausarvo = 0;  // only from there on
    FIELDS(rend, materialNimi, customAlkuskaalausarvo, alkuSkaalausarvo)

    COMPONENT(ShaderLampotilaSaato, InitPCComponent)
};
