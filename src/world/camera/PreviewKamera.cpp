#include "world/camera/PreviewKamera.h"

#include "engine/data/Define.h"
#include "engine/render/Camera.h"
#include "office/Toimisto.h"

DEFINE_COMPONENT(PreviewKamera)

void PreviewKamera::AloitaToimistoTuotePreview(const KameranAsetukset& camSetup, int kategoria) {
    tarkasteltavaTuoteKategoria = kategoria;
    tarkasteltavaSkin.reset();
    AsetaAsetuksilla(camSetup);
}

void PreviewKamera::AloitaSkinsPreview(const KameranAsetukset& camSetup, AutominerSkin skin) {
    tarkasteltavaSkin = std::move(skin);
    AsetaAsetuksilla(camSetup);
}

void PreviewKamera::AsetaAsetuksilla(const KameranAsetukset& camSetup) {
    Object().SetLocalPosition(camSetup.pos);
    Get<Camera>()->halfHeight = camSetup.orthographicSize;
}

void PreviewKamera::LopetaPreview() {
    if (tarkasteltavaSkin) {
        Toimisto::Instance()->AsetaSkinsPreviewCam(false, *tarkasteltavaSkin);
    } else {
        Toimisto::Instance()->AsetaPreviewCam(false, 0, tarkasteltavaTuoteKategoria);
    }
}
