#pragma once

#include <functional>
#include <string>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "engine/objects/Component.h"

class Text;

// An amount on the screen that counts up to what the player has gained, rather than jump there. It is moved by
// differences, several at a time if need be, and is back at the truth whenever it was hidden.
class ValuuttaIncrementAnim : public Component {
public:
    using Format = std::function<std::string(const BigDouble&)>;

    // Shows an amount at once. From then on, debts may be hidden.
    void InitValuutta(const BigDouble& initialvaluutta, bool alaNaytaNegatLukuja = false, Format customFormat = {});
    // So much more, counted up over some seconds and after a delay. Amounts may change a thousand times a second.
    void AsetaValuuttaa(const BigDouble& maara, float kesto, float delay);
    // Counts on to what the player has by now.
    void SeuraaValuuttaa(float kesto);

    void OnLateUpdate() override;
    void OnDisable() override;

protected:
    // What the player really has.
    virtual BigDouble HaeValuutta() const = 0;
    virtual std::string MuotoileValuutta(const BigDouble& valuutta) const;
    virtual void OnDisableBehaviour();

private:
    // A difference on its way into the shown amount.
    struct Count {
        BigDouble maara;
        float kesto = 0, delay = 0, t = 0;
        BigDouble added;
    };

    void AddStep(Count& count);

    Ref<Text> teksti;
    FIELDS(teksti)

    BigDouble valemaara;
    bool alaNaytaNegatLukuja = false, isShown = true;
    Format customFormat;
    std::vector<Count> counts;
    COMPONENT(ValuuttaIncrementAnim, Component)
};

class CoinsIncrementAnim : public ValuuttaIncrementAnim {
    BigDouble HaeValuutta() const override;
    COMPONENT(CoinsIncrementAnim, ValuuttaIncrementAnim)
};

class DiamondsIncrementAnim : public ValuuttaIncrementAnim {
    BigDouble HaeValuutta() const override;
    COMPONENT(DiamondsIncrementAnim, ValuuttaIncrementAnim)
};

class ElixirIncrementAnim : public ValuuttaIncrementAnim {
    BigDouble HaeValuutta() const override;
    COMPONENT(ElixirIncrementAnim, ValuuttaIncrementAnim)
};

// The planet's temperature.
class MittariPointsIncrementAnimaatio : public ValuuttaIncrementAnim {
    BigDouble HaeValuutta() const override;
    std::string MuotoileValuutta(const BigDouble& valuutta) const override;
    COMPONENT(MittariPointsIncrementAnimaatio, ValuuttaIncrementAnim)
};

// The flames.
class WorkersIncrementAnim : public ValuuttaIncrementAnim {
    BigDouble HaeValuutta() const override;
    std::string MuotoileValuutta(const BigDouble& valuutta) const override;
    COMPONENT(WorkersIncrementAnim, ValuuttaIncrementAnim)
};

// Whatever a reward is of. It is there for a moment only, and ends as it was.
class ValuuttaIncrementYleisAnim : public ValuuttaIncrementAnim {
public:
    void InitValuuttaYleis(const RewardHolder& newReward, Format customFormat = {});

private:
    BigDouble HaeValuutta() const override;
    void OnDisableBehaviour() override {}

    RewardHolder reward;
    COMPONENT(ValuuttaIncrementYleisAnim, ValuuttaIncrementAnim)
};
