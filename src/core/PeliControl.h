#pragma once

#include "core/PaikkaTiedot.h"
#include "core/WindowType.h"
#include "engine/data/Asset.h"
#include "engine/objects/Component.h"
#include "engine/objects/Event.h"
#include "engine/objects/PerRun.h"
#include "engine/routines/Task.h"
#include "world/SwipePoint.h"

class IInitPCObj;
struct ProgressPoint;
class MapTileset;

// The controller of the game's scene, which is played in two ways: as the main game, and as the event that is on.
class PeliControl : public Component {
public:
    // Whether the scene is the event's. Set before the scene is loaded.
    static inline PerRun<bool> IsEvent;

    // Whether the game has started, so that there is something to save.
    bool Inited() const { return inited; }
    // Writes everything to the disk, and returns when it is there.
    void SaveKaikki();
    // Initialises it at once, or, while the game still starts, in the order in which they came.
    void AddInitObj(Ref<IInitPCObj> initObj);

    // -- how far the player has come --

    int MineLevel() const;
    // The planet of this galaxy, and the galaxy. These two count from 0; Planet and GalaxyNumber are what players read.
    int Prestige() const;
    void SetPrestige(int prestige);
    int Galaxy() const;
    void SetGalaxy(int galaxy);
    int Planet() const { return Prestige() + 1; }
    int GalaxyNumber() const { return Galaxy() + 1; }
    ProgressPoint CurrentProgressPoint() const;
    // Whether the player has come to that point, or beyond. In an event, only points made for events are ever locked.
    bool OnkoAvattu(const ProgressPoint& point) const;

    int HighestLevelReachedInCurrentGalaxy() const;
    void SetHighestLevelReachedInCurrentGalaxy(int level);
    // Of all times, in the main game.
    int HighestLevelReached() const;
    int HighestPlanetReached() const;

    // The mine's level at which this planet is complete, and the next one opens.
    int NextPrestigeLevel() const;
    bool IsMaxLevelReached() const;
    // Planets can also be bought before that.
    int HighestPlanetPurchased() const;
    int GetNextPlanet() const;
    bool IsReadyForPlanetChange() const;
    bool CanChangeGalaxy() const;

    // Where the main game stands, also while an event is played.
    int DefaultGameMineLevel() const;
    int DefaultGamePlanet() const;
    int DefaultGameGalaxyNumber() const;
    ProgressPoint DefaultGameProgress() const;

    // What the current planet's map looks like.
    Asset<MapTileset> KaytettavaTileset() const;

    // -- what is on the screen --

    Paikkatilat paikkatila = Paikkatilat::Tehdas;
    void VaihdaPaikka(Paikkatilat uusiPaikka);
    // To one of the street's spots.
    void VaihdaTehdasJaSwipepaikka(SwipePoint swipepaikka);
    const PaikkaTiedot& HaePaikkaTiedot(Paikkatilat paikka) const;
    Event<Paikkatilat> OnPaikkatilaVaihdettu;
    // Only UIControl and its windows change it, and the mine while nothing may be opened.
    WindowType windowState = WindowType::nothing, previousWindowState = WindowType::nothing;
    void ChangeWindowState(WindowType target);
    bool IsCutsceneActive = false;
    bool IsLootboxUIActive() const;
    bool IsCarMinigameActive() const;
    bool IsCustomizationPreviewActive() const;
    // Whether something stands before the world, so that nothing else should come up by itself.
    bool IsAnyWindowOrUIActive() const;

    // -- events and the time of day --

    // Ends an event whose time is over, and begins the one that is due.
    Task<> CheckEventStateAsync();
    void AsetaPaivanaika(bool night);

    void OnStart() override;

private:
    void ExecuteInitObjs();

    std::vector<PaikkaTiedot> paikkaTiedot;  // in the order of the places
    FIELDS(paikkaTiedot)

    bool inited = false;
    std::vector<Ref<IInitPCObj>> initObjs;

    // Read from the save when first asked for.
    mutable int _prestige = -1, _galaxy = -1;
    COMPONENT(PeliControl, Component)
};
