#include "world/map/MapGenerator.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/save/SaveS.h"
#include "core/save/SavedKey.h"
#include "core/start/MapLatausUI.h"
#include "economy/UpgradeControl.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "foundation/lists/Lists.h"
#include "progression/PrestigeAliakset.h"
#include "world/camera/CameraControl.h"
#include "world/industries/MapUpgrade.h"
#include "world/map/GeneroituData.h"
#include "world/map/MapSpecialObjController.h"
#include "world/map/MapTileset.h"
#include "world/map/ReserveWorldObj.h"

DEFINE_COMPONENT(MapGenerator)

namespace {
const SavedFile MAP_FILE("kartta2", Lives::UntilNextPlanet);
const SavedFile RESERVES_FILE("KarttaMuuttuvatYlim", Lives::UntilNextPlanet);
// Where there is nothing but the map.
constexpr const char* SCENE_WITHOUT_TOWN = "MapGenerator";
}  // namespace

void MapGenerator::OnStart() {
    if (World::SceneName() != SCENE_WITHOUT_TOWN) return;
    PeliControl& pc = DataControl::PC();
    pc.paikkatila = Paikkatilat::Kartta;
    CameraControl::Instance()->Init();
    CameraControl::Instance()->AsetaUusiPaikka(pc.HaePaikkaTiedot(pc.paikkatila), Paikkatilat::Tehdas);
    StartRoutine(Init());
}

Routine<> MapGenerator::Init() {
    std::optional<MapLayout> map = LoadMap();
    if (!map) {
        map = co_await GenerateNewMap();
        tallentamatontaKarttadataa = true;
    }
    PalautaReservit(*map);
    nMap = fullMapObject.Make();
    nMap->PiirraKartta(std::move(*map));
    // A new map shows no industries yet, and an old one may be older than their levels.
    const std::vector<int> levels = UpgradeControl::LataaJaHaeKarttaUpgradejenLvls();
    for (int type = 0; type < std::ssize(levels); ++type) nMap->RefreshMapObjects(type, levels[type], false);
    UpgradeControl::Instance()->OnMapUpgradeBought.Add(this, &MapGenerator::OnKarttaUpgradeOstettu);
}

// -- a new map --

// The loading screen, if there is one, goes on moving meanwhile.
Routine<> MapGenerator::NextStep(float done) {
    if (!MapLatausUI::HasInstance()) co_return;
    MapLatausUI::AsetaKohta(done);
    co_await NextFrame();
}

// What needs most room comes first.
Routine<MapLayout> MapGenerator::GenerateNewMap() {
    Log::Info("Generoidaan uusi kartta");
    const PeliControl& pc = DataControl::PC();
    const PrestigeAlias& planet = DataControl::PrestigeAliakset().HaePrestigenAlias();
    PlanetGenerationSettings asetukset = planet.planetGenerationSettings;
    if (PeliControl::IsEvent) asetukset = {.leveys = 1, .korkeus = 1, .maksimiMaaAla = 0};
    const int kategorioita = planet.mapUpgradeCategories;

    MapLayout map(asetukset.leveys, asetukset.korkeus);
    map.tilesetInd = HaePrestigenTilesetInd(pc.Prestige());
    const bool isFirstPlanet = pc.Prestige() == 0 && pc.Galaxy() == 0 && !PeliControl::IsEvent;
    // A new player sees the street as soon as can be.
    if (!isFirstPlanet && !PeliControl::IsEvent) {
        MapLatausUI::Avaa(HaePlaneetanKuva(pc.Prestige()));
    }
    co_await NextStep(0.2f);
    if (isFirstPlanet) {
        Log::Info("Luodaan maapallon kartta ensimmaiselle planeetalle");
        map.LisaaMaanosat();
    } else {
        Log::Info("Arvotaan saaria");
        map.ArvoSaaret(asetukset.maksimiMaaAla);
    }
    Log::Info("Kokonaismaa-ala: {}", map.KokonaisMaaAla());
    co_await NextStep(0.5f);
    map.ArvoErikoisobjektit(kategorioita);
    Log::Info("Arvotaan rakennuksia");
    map.ArvoRakennukset(asetukset.maaAlaPerRakennus, kategorioita);
    co_await NextStep(0.7f);
    Log::Info("Luodaan maaobjekteja");
    map.ArvoAutotJaElaimet(kategorioita);
    co_await NextStep(0.9f);
    map.ArvoLaivat(kategorioita);
    map.ArvoLentokoneet(kategorioita);
    for (Saari& saari : map.saaret) saari.ArvoKoristeet(*HaeTileset(map.tilesetInd));
    co_await NextStep(1);
    co_return map;
}

// -- saved maps --

std::optional<MapLayout> MapGenerator::LoadMap() {
    if (!SaveS::FileExists(MAP_FILE)) return {};
    const auto saved = SaveS::InstaDeserializeObject<GeneroituData>(MAP_FILE);
    if (saved.Validoi(PeliControl::IsEvent)) return saved.ToLayout();
    SaveS::KeepDamagedFile(MAP_FILE);
    return {};
}

// They go on from where they were, also on a map that was made anew.
void MapGenerator::PalautaReservit(const MapLayout& map) {
    const auto& saved = SaveS::GetFile<MapMuuttuvatYlimaaraisetData>(RESERVES_FILE)->vipobjektiData;
    for (KarttaObjekti* object : map.AllMapObjects()) {
        auto* reserve = dynamic_cast<ReserveObject*>(object);
        if (!reserve) continue;
        auto state = std::ranges::find(saved, reserve->kategoria, &MapVipobjektiMuuttuva::kategoria);
        if (state == saved.end()) continue;
        reserve->tila =
            static_cast<ReserveState>(std::clamp(state->tila, 0, static_cast<int>(ReserveState::claimReward)));
        reserve->aikaaJaljella = state->aikaaJaljella;
        const bool isFlames = state->rewardType == static_cast<int>(RewardType::liekkipoints);
        reserve->SetReward({isFlames ? RewardType::liekkipoints : RewardType::coins, state->reward});
    }
}

void MapGenerator::TallennaKartanMuuttuvat() const {
    const auto& reserves = MapSpecialObjController::Instance()->Reserves();
    if (reserves.empty()) return;
    auto states = std::make_shared<MapMuuttuvatYlimaaraisetData>();
    for (const Ref<ReserveWorldObj>& view : reserves) {
        const ReserveObject& reserve = view->Saved();
        states->vipobjektiData.push_back({reserve.kategoria, static_cast<int>(reserve.tila), reserve.aikaaJaljella,
                                          reserve.reward, static_cast<int>(reserve.rewardType)});
    }
    SaveS::SetFile(states, RESERVES_FILE);
}

void MapGenerator::TallennaKartanData() {
    if (SaveS::blockSerialize) return Log::Info("Serialization blocked");
    if (!std::exchange(tallentamatontaKarttadataa, false)) return;
    SaveS::SetObject(GeneroituData(nMap->Layout()), MAP_FILE);
}

// -- looks of planets --

int MapGenerator::CurrentTilesetInd() {
    Ref<GameMap> map = GameMap::Instance();
    return map ? map->Layout().tilesetInd : HaePrestigenTilesetInd(DataControl::PC().Prestige());
}

Asset<MapTileset> MapGenerator::HaeTileset(int ind) {
    return &DataControl::Tileset(ind);
}

int MapGenerator::HaePrestigenTilesetInd(int prestige) {
    return static_cast<int>(GetSafe(DataControl::PrestigeAliakset().planeettajarjestys, prestige));
}

Asset<Sprite> MapGenerator::HaePlaneetanKuva(int prestige) {
    return HaePlaneetanKuva(prestige, DataControl::PC().Galaxy());
}

Asset<Sprite> MapGenerator::HaePlaneetanKuva(int prestige, int galaxy) {
    const std::vector<Asset<Sprite>>& pallot = HaePrestigenTileset(prestige)->planeettaTyyppi.pallot;
    if (PeliControl::IsEvent) return pallot.at(0);
    if (prestige == 0 && galaxy == 0) return DataControl::Tilesets().maapallo;
    // Planets of one kind are alike, but not the same, nor are those of another galaxy.
    const std::size_t before = prestige / DataControl::Tilesets().tilesets.size() + galaxy;
    return pallot.at(before % pallot.size());
}
