#pragma once

#include <string>

#include "core/InitPCComponent.h"

class Image;
class SpriteRenderer;

// Lets a picture of the world change with the planet's heat, by one of its material's numbers.
class ShaderLampotilaSaato : public InitPCComponent {
public:
    void Init() override;
    void OnLampotilaMuuttunut();

protected:
    // From 0, on a cold planet, to 1.
    virtual void AsetaMaterial(float pr);

    std::string materialNimi = "grey";

private:
    Ref<SpriteRenderer> rend;
    bool customAlkuskaalausarvo = false;
    float alkuSkaalausarvo = 0;  // only from there on
    FIELDS(rend, materialNimi, customAlkuskaalausarvo, alkuSkaalausarvo)

    COMPONENT(ShaderLampotilaSaato, InitPCComponent)
};

// The same for one of the screen.
class ShaderLampotilaSaatoUI : public ShaderLampotilaSaato {
protected:
    void AsetaMaterial(float pr) override;

private:
    Ref<Image> img;
    FIELDS(img)

    COMPONENT(ShaderLampotilaSaatoUI, ShaderLampotilaSaato)
};
