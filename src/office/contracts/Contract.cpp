#include "office/contracts/Contract.h"

#include <algorithm>
#include <cmath>
#include <set>

#include "core/DataControl.h"
#include "core/Payment.h"
#include "core/inventory/Inventory.h"
#include "core/inventory/RewardAlias.h"
#include "economy/UpgradeControl.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "foundation/numbers/Numbers.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "foundation/time/Timer.h"
#include "office/contracts/ContractControl.h"
#include "shop/ads/AdManager.h"

DEFINE_RECORD(ContractSaveData)

namespace {

// The coins a second that a contract counts with at least: on a new planet nobody earns anything yet.
constexpr double LEAST_INCOME = 10;

// A boost that lasts for minutes, or until the next advertisement, pays nothing for hours of work. Whoever has bought
// off all advertisements has theirs for good.
BigDouble IncomeOffered(const ContractData& data) {
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    const float adBoost = AdManager::NoAds() ? 1 : upgrades.AdBoostKerroinJosPaalla();
    const BigDouble income = upgrades.CPS() / (adBoost * upgrades.boostProfitKerroin);
    return data.palkinto.maara.max * BigDouble::Max(income, LEAST_INCOME);
}

// Names are texts of the game; one that no text knows is shown as it is.
std::string ContractName(const std::string& name) {
    const std::string key = ToLower(name);
    return Localization::ContainsKey(key) ? Localization::FromKey(key) : name;
}

}  // namespace

// -- on offer --

ArvottuContract::ArvottuContract(const ContractData& data)
    : palkinto(data.palkinto),
      alkukesto(data.kesto.Arvo()),
      nimi(data.nimi),
      workerhinta(data.Workerhinta()),
      difficulty(data.difficulty),
      goldenContract(data.goldenContract) {
    if (data.palkinto.IsIncome()) palkinto.maara = IncomeOffered(data);
    palkinto.maara = BigDouble::Round(palkinto.maara);  // nobody gets half a card
    if (data.kesto.mode != MinMaxRandomState::scalar) alkukesto = RoundTimeToTenth(alkukesto);
    RefreshDuration();
}

void ArvottuContract::RefreshDuration() {
    const UpgradeControl& upgrades = *UpgradeControl::Instance();
    const float cut =
        IsRecruiting() ? upgrades.recruitingDurationDeductionPercentage : upgrades.contractDurationDeductionPercentage;
    // An old save doesn't tell what it took without cards, and then keeps what it says.
    alkukesto = UncutDuration();
    kesto = alkukesto - cut * alkukesto;
}

void ArvottuContract::RefreshIncome() {
    const std::vector<ContractData>& all = ContractControl::Data().contractit;
    const auto data = std::ranges::find(all, nimi, &ContractData::nimi);
    if (kaynnistetty || data == all.end() || !data->palkinto.IsIncome()) return;
    palkinto.maara = BigDouble::Max(palkinto.maara, BigDouble::Round(IncomeOffered(*data)));
}

std::string ArvottuContract::NimiLokalisoitu() const {
    return ContractName(nimi);
}

bool ArvottuContract::CanAfford() const {
    return CanPay(DataControl::Inventory().Employees(), workerhinta);
}

double ArvottuContract::XP() const {
    return IsRecruiting() ? 0 : ContractControl::ContractinXP(UncutDuration());
}

const ContractDifficultyData& ArvottuContract::DifficultyData() const {
    return ContractControl::Data().Difficulty(difficulty);
}

// -- at work --

std::shared_ptr<Contract> Contract::Start(const ArvottuContract& offer, int kerrosInd) {
    auto contract = std::make_shared<Contract>();
    contract->kerrosInd = kerrosInd;
    contract->kestoIlmanBoosteja = offer.alkukesto;
    contract->alkukesto = offer.kesto;
    contract->nimi = offer.nimi;
    contract->palkinto = offer.palkinto.DeepCopy();
    contract->difficulty = offer.difficulty;
    StartTimer(contract, offer.kesto);
    return contract;
}

void Contract::StartTimer(const std::shared_ptr<Contract>& contract, double seconds) {
    contract->timer = Timer::Start(seconds, {contract, &Contract::OnTimerValmis});
    contract->timer->autoPassTime = true;
}

void Contract::KaynnistaLatauksesta(const std::shared_ptr<Contract>& contract) {
    // Nobody claims new people: if they didn't all come in before the game ended, they do now.
    if (contract->Rekry()) contract->IsCompleted = false;
    if (!contract->IsCompleted) StartTimer(contract, contract->tallennusAikaaJaljella);
}

void Contract::AsetaTallenustiedot() {
    tallennusAikaaJaljella = TimeLeft();
}

double Contract::TimeLeft() const {
    return IsCompleted || !timer ? 0 : timer->TimeLeft();
}

void Contract::AnnaEmployees() {
    const double share = alkukesto > 0 ? Clamp01(1 - TimeLeft() / alkukesto) : 1;
    const double step = share * palkinto.maara.ToDouble() - EmployeesAnnettu;
    EmployeesAnnettu += step;
    // Counters needn't hear of every half of a person.
    DataControl::Inventory().AddEmployees(step, step > 2);
}

void Contract::OnTimerValmis() {
    if (IsCompleted) return;
    IsCompleted = true;
    Log::Info("OnContractValmis {}", palkinto.FullFormat());
    ContractControl::Instance()->OnContractValmis(*this);
}

std::string Contract::NimiLokalisoitu() const {
    return ContractName(nimi);
}

Ref<ToimistoKerros> Contract::VastaavaKerros() const {
    return ContractControl::Floor(kerrosInd);
}

double Contract::XP() const {
    return Rekry() ? 0 : ContractControl::ContractinXP(kestoIlmanBoosteja > 0 ? kestoIlmanBoosteja : alkukesto);
}

const ContractDifficultyData& Contract::DifficultyData() const {
    return ContractControl::Data().Difficulty(difficulty);
}

int Contract::Skiphinta() const {
    return static_cast<int>(std::ceil(std::pow(TimeLeft() / 150, 0.6896551251411438)));
}

double Contract::Videoskipaika() const {
    if (TimeLeft() < 7200) return 1800;
    return TimeLeft() < 36000 ? 3600 : 7200;
}

bool Contract::VoidaankoSuoraanVideoskip() const {
    return TimeLeft() < 1800;
}

// -- saved --

void ContractSaveData::Mend(const ContractsData& data) {
    const int levels = static_cast<int>(data.levelrewardit.size());
    const int recruits = static_cast<int>(data.RekryContractit().size());
    mainlevel = std::clamp(mainlevel, 1, levels);
    todellinenlevel = std::clamp(todellinenlevel, 1, mainlevel);
    rekryslotteja = std::clamp(rekryslotteja, data.rekryjaAlussa, recruits);
    const auto paysNothing = [](const auto& contract) {
        return !contract || contract->palkinto.maara < 0 || !contract->palkinto.GetRewardAlias();
    };
    std::erase_if(arvotut, paysNothing);
    // A floor works on one at a time.
    std::set<int> busy;
    const int floors = data.KerroksienMaaraLevelilla(levels);
    std::erase_if(contractit, [&](const auto& contract) {
        return paysNothing(contract) || contract->kerrosInd < 0 || contract->kerrosInd >= floors ||
               !busy.insert(contract->kerrosInd).second;
    });
}
