#pragma once

#include <string>
#include <vector>

#include "core/Rarity.h"
#include "core/inventory/RewardHolder.h"
#include "foundation/numbers/MinMax.h"
#include "foundation/numbers/MinMaxValittava.h"

// One of several rewards that chance decides between.
class RewardHolderRandom : public RewardHolder {
public:
    MinMax arvottavaRange{1, 1};  // of coins: seconds of income
    float todennakoisyys = 1;     // out of 1, shared with the others
    FIELDS(tyyppi, alatyyppi, liekkiYlimaarainen, maara, arvottavaRange, todennakoisyys)

    // How much of it there is this time.
    BigDouble ArvoPalkinto() const;
};
// Null if there is nothing to draw from.
const RewardHolderRandom* ArvoSatunnaisuuksienMukaan(const std::vector<RewardHolderRandom>& rewards);

// A reward that data leaves open: how much of it, or which one. It is drawn when a RewardHolder is made from it.
class RewardHolderRandomValittava : public RewardHolderBase {
public:
    MinMaxValittavaDouble maara{1};
    bool randomRaritynKortti = false;  // any card that can be found, of this rarity
    Rarity kortinRarity = Rarity::common;
    bool randomPowerup = false;
    bool kaytaCPS = false;  // of coins: the amount is seconds of income
    FIELDS(tyyppi, alatyyppi, liekkiYlimaarainen, maara, randomRaritynKortti, kortinRarity, randomPowerup, kaytaCPS)

    BigDouble GetAmount() const override { return maara.Arvo(); }
    void SetAmount(const BigDouble& amount) override { maara.min = maara.max = amount.ToDouble(); }
    bool ShowSubtype() const override;
    std::string AmountStr() const override;
    // For developers, also where chance decides.
    std::string PalkintoMuotoiluHuomioiErikoistapaukset() const;

    bool IsRandomCard() const { return IsCard() && randomRaritynKortti; }
    bool IsRandomPowerup() const { return IsPowerup() && randomPowerup; }
    bool IsIncome() const { return IsCoins() && kaytaCPS; }
};
