#pragma once

#include <memory>
#include <vector>

#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/render/Sprite.h"
#include "engine/routines/Routine.h"

class Character;
class Image;
class SpriteRenderer;
class Text;
class Contract;

// A floor of the office: one employee at his desk, who works on one contract at a time. The board beside him tells
// whether he is free, how long he still needs, or what he has earned, and that is what the player taps.
class ToimistoKerros : public Component {
public:
    enum class Huonetilat { eiKaytossa = 0, kaynnissa = 3, rewardLunastettavissa = 4 };

    // Once, when it is built; the first floor has the number 0.
    void Init(int kerros);
    int KerrosInd() const { return kerrosInd; }
    // The company has moved in.
    void OnToimistoKorjattu();

    // -- by the controller of contracts, as a contract goes on --
    void OnContractAloitettu(std::shared_ptr<Contract> newContract);
    void OnContractValmis();
    void OnContractLunastettu();

    const std::shared_ptr<Contract>& NykyinenContract() const { return contract; }  // none if it is free
    bool VoidaankoAloittaaContract() const { return huonetila == Huonetilat::eiKaytossa; }
    bool OnkoKaynnissa() const { return huonetila == Huonetilat::kaynnissa; }
    bool OnkoRewardLunastettavissa() const { return huonetila == Huonetilat::rewardLunastettavissa; }
    bool OnkoKaynnissaTaiLunastettavissa() const { return !VoidaankoAloittaaContract(); }

    // Claims what is ready, or else opens the room.
    void OnKerrosPainettu();

private:
    Huonetilat huonetila = Huonetilat::eiKaytossa;
    int kerrosInd = 0;
    std::shared_ptr<Contract> contract;
    METHODS(OnKerrosPainettu)
    COMPONENT(ToimistoKerros, Component)
};
