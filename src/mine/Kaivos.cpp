#include "mine/Kaivos.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/render/ParticleSystem.h"
#include "foundation/Unbuilt.h"
#include "mine/Boss.h"
#include "mine/world/BossObject.h"
#include "mine/world/DrillWorldObj.h"
#include "mine/LevelContentCap.h"
#include "mine/world/MineCart.h"
#include "mine/world/MineCartExplosives.h"
#include "mine/MineShopData.h"
#include "mine/MineValues.h"
#include "mine/world/OreObj.h"
#include "mine/OreStats.h"
#include "mine/OresData.h"
#include "mine/world/TyoukkoControl.h"
#include "progression/ProgressPoint.h"

DEFINE_COMPONENT(Kaivos)

Kaivos::Kaivos() : mineValues(std::make_unique<MineValues>()), tierLvl(std::make_shared<LevelContent>(54, 1)) {}

Kaivos::~Kaivos() = default;

const MineShopData& Kaivos::MineShopData() const {
    return DataControl::MineShopData();
}

bool Kaivos::IsSpecialLevel() const {
    return IsSpecialLevel(DataControl::PC().MineLevel());
}

bool Kaivos::IsSpecialLevel(int ofLevel) const {
    UNBUILT;
    return DataControl::OresData().specialLevelData.IsSpecialLevel(ofLevel);
}

void Kaivos::Init() {
    UNBUILT;
}

void Kaivos::SaveData() {
    UNBUILT;
}

int Kaivos::MaxLevel() const {
    UNBUILT;
    return 0;
}

bool Kaivos::IsMaxLevel() const {
    UNBUILT;
    return false;
}

bool Kaivos::IsFrozen() const {
    UNBUILT;
    return false;
}

bool Kaivos::IsLevelOnPreviousPlanet(int) const {
    UNBUILT;
    return false;
}

void Kaivos::OnMineUpgradePurchased(MineShopUpgrade&) {
    UNBUILT;
}

void Kaivos::ApplyMineUpgradeEffect(const MineUpgradeData&, int) {
    UNBUILT;
}

void Kaivos::UpdateAllMineUpgradeValues() {
    UNBUILT;
}

void Kaivos::OnTimanttiUpgradeOstettu(MineShopDiamondUpgrade&) {
    UNBUILT;
}

void Kaivos::SetOreHPAndValueMultipliers(int) {
    UNBUILT;
}

void Kaivos::RefreshUnlockedAutominers() {
    UNBUILT;
}

void Kaivos::OnSkillTreeUnlocked() {
    UNBUILT;
}

double Kaivos::SecondsSinceOreLanded() const {
    UNBUILT;
    return 0;
}

bool Kaivos::IsCurrentOreReadyToMine() const {
    UNBUILT;
    return false;
}

BigDouble Kaivos::CurrentOreHPLeft() const {
    UNBUILT;
    return {};
}

void Kaivos::BringRandomOre() {
    UNBUILT;
}

void Kaivos::BringOre(const OreData&, const BigDouble&) {
    UNBUILT;
}

void Kaivos::OnOreUnlocked(const OreData&) {
    UNBUILT;
}

void Kaivos::OnOreOnGround() {
    UNBUILT;
}

void Kaivos::ForceOreToGround() {
    UNBUILT;
}

void Kaivos::OnJaaLoppu() {
    UNBUILT;
}

void Kaivos::AddMineXp(const OreData&, int, bool, bool) {
    UNBUILT;
}

void Kaivos::AddOreMinedStats(const OreData&, int) {
    UNBUILT;
}

void Kaivos::OnMineClicked(Vector2, bool) {
    UNBUILT;
}

BigDouble Kaivos::GetTapDamage() const {
    UNBUILT;
    return {};
}

BigDouble Kaivos::GetPickaxeDamage() const {
    UNBUILT;
    return {};
}

bool Kaivos::CheckAndApplyCritical(BigDouble&, float) const {
    UNBUILT;
    return false;
}

void Kaivos::DealDamage(BigDouble, DamageType, int, bool) {
    UNBUILT;
}

bool Kaivos::UseCheatTap() const {
    UNBUILT;
    return false;
}

void Kaivos::SpawnCoinObj(Vector2, const MineRewardSpawnSetup&, bool) {
    UNBUILT;
}

void Kaivos::OnObjectCollected(IMineCollectable&, bool) {
    UNBUILT;
}

void Kaivos::CollectAllSilently() {
    UNBUILT;
}

MultioreResult Kaivos::MineMultioresByDmgSurplus(BigDouble, int, bool, bool, bool) {
    UNBUILT;
    return {};
}

MultioreResult Kaivos::MineMultioresByCount(int, bool) {
    UNBUILT;
    return {};
}

void Kaivos::HandleOresMinedInBulk(int, int, int) {
    UNBUILT;
}

BigDouble Kaivos::CalculateLevelAverageHpWithEarthquake(const BigDouble&, int, int) {
    UNBUILT;
    return {};
}

bool Kaivos::IsBossSpawned() const {
    UNBUILT;
    return false;
}

int Kaivos::NextBossLevel() const {
    UNBUILT;
    return 0;
}

ProgressPoint Kaivos::MaxBossDefeated() const {
    UNBUILT;
    return {};
}

void Kaivos::StartBossLevel(const BossLevelData*, bool) {
    UNBUILT;
}

void Kaivos::SpawnBossIfBossLevelActive() {
    UNBUILT;
}

void Kaivos::DespawnBoss() {
    UNBUILT;
}

void Kaivos::UseExplosive(const Rajahde&, bool) {
    UNBUILT;
}

void Kaivos::OnExplosiveExplode(const Rajahde&) {
    UNBUILT;
}

void Kaivos::AddExplosionOres(int, KaivosBoostToiminto) {
    UNBUILT;
}

void Kaivos::AloitaRajahdeHalytysTimer() {
    UNBUILT;
}

void Kaivos::SetDrillAbility(bool) {
    UNBUILT;
}

void Kaivos::UseTestDrill() {
    UNBUILT;
}

bool Kaivos::CanUseEarthquakeOre() const {
    UNBUILT;
    return false;
}

void Kaivos::OnAutotapAloitettu() {
    UNBUILT;
}

void Kaivos::OnAutotapLopetettu() {
    UNBUILT;
}

void Kaivos::OnMinerBoostAloitettu() {
    UNBUILT;
}

void Kaivos::OnMinerBoostLopussa() {
    UNBUILT;
}

void Kaivos::OnProfitboostAloitettu() {
    UNBUILT;
}

void Kaivos::OnProfitboostLopetettu() {
    UNBUILT;
}

void Kaivos::CheckUnlocksInRange(int, int) {
    UNBUILT;
}

void Kaivos::CheckTierLevelUp() {
    UNBUILT;
}

int Kaivos::HighestMineshaftBuildingLvlReached() const {
    UNBUILT;
    return 0;
}

bool Kaivos::CanUpgradeMineshaftBuilding() const {
    UNBUILT;
    return false;
}

bool Kaivos::IsConsultantUnlocked() const {
    UNBUILT;
    return false;
}

void Kaivos::UpgradeMineshaftBuilding(bool) {
    UNBUILT;
}

void Kaivos::OnTierChestFullyClaimed() {
    UNBUILT;
}

void Kaivos::MineCurrentOreOrBoss() {
    UNBUILT;
}

void Kaivos::SetMineLevel(int) {
    UNBUILT;
}

void Kaivos::CheatLevels(int) {
    UNBUILT;
}

MultioreResult Kaivos::PassTimeAndGetOfflineMoney(double, double, double, bool) {
    UNBUILT;
    return {};
}

void Kaivos::SpawnGoldObjs(int, std::optional<Vector2>) {
    UNBUILT;
}
