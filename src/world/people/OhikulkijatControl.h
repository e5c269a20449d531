#pragma once

#include <vector>

#include "engine/data/Template.h"
#include "foundation/numbers/MinMax.h"
#include "foundation/objects/OnlyInScene.h"

class Ohikulkija;
struct OhikulkijaSetup;
struct PysahtymisPaikka;
struct passerByStateData;

// Sends people through the street, one after the other for as long as the game runs. In rush hour they come in a crowd,
// and have something for whoever looks on.
class OhikulkijatControl : public OnlyInScene<OhikulkijatControl> {
public:
    static void Init();

    // From where to where people walk.
    static MinMax WalkingAreaX();
    // Whether the player ever gets near enough to take something there.
    static bool IsInReach(float x);
    // The same for what lies there, where he also has to see it.
    static bool OnkoKolikkoSallitussaPaikassa(float x);
    // Where something lands that is thrown from there, so that he can.
    static Vector2 ArvoHeitonLoppuPos(float heittajanWorldX, int maxIterations);

    static void AloitaRushHour();
    static void LopetaRushHour();
    // Fifty people at once, nearly.
    void AloitaFrenzy();

    Ref<Ohikulkija> UusiOhikulkija(const OhikulkijaSetup& setup);
    void UusiOhikulkijaRandom();
    void OnOhikulkijaPaadyssa(Ohikulkija& ohikulkija);
    const std::vector<Ref<Ohikulkija>>& Passersby() const { return passersby; }

    void OnUpdate() override;

private:
    void Start();
    const passerByStateData& Tila() const;
    void ArvoOdotusaikaSeuraavaan();
    void SeuraavaFrenzy();
    std::vector<PysahtymisPaikka> GeneroiPysahtymispaikat(const passerByStateData& tila, float y, bool vasToOik) const;
    std::vector<float> TakenPlaces() const;
    void SetRushHour(bool on);

    Template<Ohikulkija> ohikulkijaObj;
    Ref<GameObject> ohikulkijatParentTr;
    MinMax walkingAreaX, walkingAreaXEvent;
    MinMax walkingAreaY;
    MinMax pysahtymisXRajat, pysahtymisXRajatEvent;  // where people stop
    std::vector<float> varatut, varatutEvent;        // but for those places, where the ore is, or others do business
    FIELDS(ohikulkijaObj, ohikulkijatParentTr, walkingAreaX, walkingAreaXEvent, walkingAreaY, pysahtymisXRajat,
           pysahtymisXRajatEvent, varatut, varatutEvent)

    bool kaynnissa = false;
    bool rushHour = false;
    int rushhourPaikka = 0;  // the spot where it began
    float aikaEdellisesta = 0, odotusaikaSeuraavaan = 0;
    int frenzy = 0;  // still to come
    std::vector<Ref<Ohikulkija>> passersby;
    METHODS(AloitaFrenzy, UusiOhikulkijaRandom, SetRushHour)
    COMPONENT(OhikulkijatControl, Component)
};
