#include "world/weather/SaatilaObj.h"

#include <algorithm>

#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "engine/render/SpriteRenderer.h"
#include "foundation/lists/Lists.h"
#include "foundation/objects/SceneObjects.h"
#include "world/weather/WeatherControl.h"

DEFINE_COMPONENT(SaatilaObj)

void SaatilaObj::OnCreate() {
    for (const Ref<SpriteRenderer>& kuva : Object().GetAllBelow<SpriteRenderer>()) {
        kuvat.emplace_back(kuva, kuva->tint.a);
    }
    Aseta(0);
    SetEnabled(false);
    if (Ref<WeatherControl> weather = WeatherControl::Instance()) {
        weather->OnWeatherChanged.Add(this, &SaatilaObj::OnWeatherChanged);
        OnWeatherChanged(weather->Saatila());
    }
}

void SaatilaObj::OnWeatherChanged(Saatilat saatila) {
    tavoite = Contains(saatilat, saatila) ? 1 : 0;
    if (Shown()) {
        SetEnabled(nakyvyys != tavoite);
    } else {
        Aseta(tavoite);
    }
}

void SaatilaObj::OnUpdate() {
    float askel = Time::Delta() / kesto;
    Aseta(std::clamp(tavoite, nakyvyys - askel, nakyvyys + askel));
    if (nakyvyys == tavoite) SetEnabled(false);
}

void SaatilaObj::Aseta(float uusiNakyvyys) {
    nakyvyys = uusiNakyvyys;
    for (const auto& [kuva, peitto] : kuvat) kuva->tint.a = peitto * nakyvyys;
    for (GameObject* child : Object().Children()) child->SetActive(nakyvyys > 0);
}
