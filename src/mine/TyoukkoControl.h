#pragma once

#include "engine/objects/Component.h"

struct AutominerHahmoAsetukset;
struct AutominerSkin;

// The miners who stand around the ore, each in his place and in the clothes that the player chose.
class TyoukkoControl : public Component {
public:
    void Init();
    // The one that an upgrade brings. In a place for several miners, he of the latest upgrade stands.
    void SpawnMinerIfNew(const AutominerHahmoAsetukset& setup, int jarjestysNro);
    void AsetaMinerSkin(const AutominerSkin& skin, bool muutaInterval);
    void UpdateAllMinersAnimInterval();

    // They begin to hit when an ore lands, and stop when it takes a while until the next one.
    void OnUusiResurssiMaassa();
    void NollaaMinereidenAnim();
    // A miner has struck; -1 for nobody.
    void OnDamageDealt(int minerIndex);

private:
    COMPONENT(TyoukkoControl, Component)
};
