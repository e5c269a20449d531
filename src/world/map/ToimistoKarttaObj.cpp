#include "world/map/ToimistoKarttaObj.h"

#include "animation/Animaatio.h"
#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "world/CameraControl.h"

DEFINE_COMPONENT(ToimistoKarttaObj)

void ToimistoKarttaObj::OnStart() {
    const Vector2 paikka = Object().Position().XY();
    CameraControl::Instance()->SetPosition(paikka.x, paikka.y);
}

void ToimistoKarttaObj::OnObjPainettu() {
    const Vector2 way = Object().Position().XY() - CameraControl::Instance()->Position();
    if (std::abs(way.x) > 0.1f) {
        CameraControl::Instance()->FlyTo(Object().Position().XY(), 10);
        OnObjValittu();
    } else {
        DataControl::PC().VaihdaPaikka(Paikkatilat::Tehdas);
    }
}
