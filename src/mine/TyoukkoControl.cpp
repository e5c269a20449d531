#include "mine/TyoukkoControl.h"

#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"

DEFINE_COMPONENT(TyoukkoControl)

void TyoukkoControl::Init() {
    UNBUILT;
}

void TyoukkoControl::SpawnMinerIfNew(const AutominerHahmoAsetukset&, int) {
    UNBUILT;
}

void TyoukkoControl::AsetaMinerSkin(const AutominerSkin&, bool) {
    UNBUILT;
}

void TyoukkoControl::UpdateAllMinersAnimInterval() {
    UNBUILT;
}

void TyoukkoControl::OnUusiResurssiMaassa() {
    UNBUILT;
}

void TyoukkoControl::NollaaMinereidenAnim() {
    UNBUILT;
}

void TyoukkoControl::OnDamageDealt(int) {
    UNBUILT;
}
