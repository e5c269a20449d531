#include "world/background/TaustaTilesetObj.h"

#include "engine/data/Define.h"
#include "world/background/BackgroundGeneratedData.h"

DEFINE_COMPONENT(TaustaTilesetObj)

static void SetX(GameObject& layer, double x) {
    layer.SetPosition(Vector2{static_cast<float>(x), layer.Position().y});
}

void TaustaTilesetObj::SetBackgroundWithGenData(const BackgroundGeneratedData& genData) {
    SetX(*taustaTakaTr, genData.taustaetuX);
    SetX(*taustaTakaTakaTr, genData.taustatakaX);
    if (vuoriTr) SetX(*vuoriTr, genData.taustatakaX + genData.vuorioffset);
}

void TaustaTilesetObj::AsetaPaivanaika(bool night) {
    if (yoJutut) yoJutut->SetActive(night);
}
