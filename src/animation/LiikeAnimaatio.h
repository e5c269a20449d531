#pragma once

#include "animation/TransformAnimaatio.h"

ENUM(Liiketyyppi, world, local)

// Moves its object from place to place: people along the street, coins out of the mine.
class LiikeAnimaatio : public TransformAnimaatio {
public:
    Event<> onLiikeAseta;
    Event<> onLiikeKaannytty;

    // The places of all that is shown below an object, in their order.
    void AsetaUudetWaypointit(Ref<GameObject> waypointit);
    // 1 faces left and -1 right, as people are drawn.
    void Kaanny(float suunta);
    void TarkistaKaantyminen();

    void Aseta(Vector2 kohta) override;
    Vector2 HaePaikka() const override;
    void Kaynnista() override;

protected:
    void InitKohdat() override;
    void OnAnimKohtaValmis() override;

    Liiketyyppi liiketyyppi = Liiketyyppi::world;

private:
    bool kaannaSuunta = true;  // faces where it goes
    Ref<GameObject> waypointParent;

    FIELDS(liiketyyppi, kaannaSuunta, waypointParent, onLiikeAseta, onLiikeKaannytty)
    COMPONENT(LiikeAnimaatio, TransformAnimaatio)
};
