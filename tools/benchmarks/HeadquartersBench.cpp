#include "Bench.h"
#include "PlayedGame.h"
#include "core/save/SaveS.h"
#include "office/Toimisto.h"
#include "office/ToimistoKerros.h"
#include "office/contracts/Contract.h"
#include "office/contracts/RekryJono.h"
#include "world/camera/CameraControl.h"

namespace {

// The headquarters, with all its floors at work.
class BusyOffice : public PlayedGame {
public:
    BusyOffice() {
        Play(60);
        SaveS::SetKey("ToimistoOstettu", 1);
        Restart();
        Play(60);
        CameraControl::Instance()->AsetaNSwipePaikkaManuaalisesti(static_cast<int>(SwipePoint::Office));
        CameraControl::Instance()->AsetaNSwipePaikkaan();
        Toimisto::Instance()->SpawnaaKerroksia(5);
        for (const Ref<ToimistoKerros>& floor : Toimisto::Instance()->Kerrokset()) {
            ArvottuContract offer;
            offer.palkinto = {RewardType::diamonds, 7};
            offer.kesto = offer.alkukesto = 3000;
            floor->OnContractAloitettu(Contract::Start(offer, floor->KerrosInd()));
        }
        Play(300);
    }
};

}  // namespace

// While the player looks at the building, and then also at those who queue before it.
BENCH(office) {
    BusyOffice office;
    office.PrintFrame("office.frame");
    World::Find<RekryJono>()->Avaa();
    office.PrintFrame("office.queue");
}
