#include "animation/LiikeAnimaatio.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(LiikeAnimaatio)

static void AddPlacesBelow(const GameObject& parent, std::vector<Vector2>& places) {
    for (const GameObject* child : parent.Children()) {
        if (!child->Shown()) continue;
        places.push_back(child->Position().XY());
        AddPlacesBelow(*child, places);
    }
}

void LiikeAnimaatio::InitKohdat() {
    if (waypointParent) {
        kaytaAluetta = false;
        liiketyyppi = Liiketyyppi::world;
        kohdat.clear();
        AddPlacesBelow(*waypointParent, kohdat);
    }
    TransformAnimaatio::InitKohdat();
}

void LiikeAnimaatio::AsetaUudetWaypointit(Ref<GameObject> waypointit) {
    waypointParent = waypointit;
    InitKohdat();
}

void LiikeAnimaatio::Aseta(Vector2 kohta) {
    if (!IsInited()) return;
    if (liiketyyppi == Liiketyyppi::local) {
        Object().SetLocalPosition(kohta);
    } else {
        Object().SetPosition(kohta);
    }
    onLiikeAseta();
}

Vector2 LiikeAnimaatio::HaePaikka() const {
    return (liiketyyppi == Liiketyyppi::local ? Object().LocalPosition() : Object().Position()).XY();
}

void LiikeAnimaatio::Kaynnista() {
    TransformAnimaatio::Kaynnista();
    TarkistaKaantyminen();
}

void LiikeAnimaatio::OnAnimKohtaValmis() {
    TransformAnimaatio::OnAnimKohtaValmis();
    if (nKohta != 0) TarkistaKaantyminen();
}

void LiikeAnimaatio::TarkistaKaantyminen() {
    if (!kaannaSuunta || kohdat.empty()) return;
    float mista = NykyinenKohta().x, minne = SeuraavaKohta().x;
    if (minne != mista) Kaanny(minne < mista ? 1 : -1);
}

void LiikeAnimaatio::Kaanny(float suunta) {
    Vector2 koko = Object().Scale();
    if ((koko.x >= 0 ? 1 : -1) == suunta) return;
    Object().SetScale({std::abs(koko.x) * suunta, koko.y});
    onLiikeKaannytty();
}
