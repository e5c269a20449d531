#pragma once

#include <vector>

#include "engine/data/Asset.h"
#include "engine/data/Enum.h"
#include "foundation/numbers/MinMax.h"
#include "progression/ProgressPoint.h"
#include "world/people/CharacterAlias.h"
#include "world/people/DialogCollection.h"

// How busy the street is.
ENUM(OhikulkijoidenTila, normaali, rushHour)

// What the passers-by do while the street is that busy.
struct passerByStateData {
    OhikulkijoidenTila tila = OhikulkijoidenTila::normaali;
    MinMax frequency;                // seconds from one to the next
    MinMaxInt pysahtymiskerrat;      // how often one stops on his way,
    MinMax nopeus;                   // how fast he walks in between,
    MinMax pysahtymiskesto;          // and how many seconds he stands there
    float kolikkoheitonKerroin = 1;  // what their coins are worth
    // Chances that he throws something at a stop.
    float kolikkoheitonTN = 0, rahasakkiheitonTN = 0, timanttiheitonTN = 0;
    bool nykyisenRuudunPysahtymispaikat = false;  // they only stop where the rush began
    FIELDS(tila, frequency, pysahtymiskerrat, nopeus, pysahtymiskesto, kolikkoheitonKerroin, kolikkoheitonTN,
           rahasakkiheitonTN, timanttiheitonTN, nykyisenRuudunPysahtymispaikat)

    // With what the player has learned about rush hours.
    float TimanttiHeitonTNHuomioiSkills() const;
};

// The people who pass by, and what is found when they have thrown something: so many seconds' worth of income.
struct PasserByData {
    ProgressPoint unlockPoint;     // nobody comes before
    MinMax cpsMultiplier;          // in a coin
    MinMax moneyBagCPSMultiplier;  // in a bag
    std::vector<passerByStateData> passerBySetup;
    std::vector<CharacterAlias> passerBySprites;
    Asset<DialogCollection> dialogs;  // what they say
    FIELDS(unlockPoint, cpsMultiplier, moneyBagCPSMultiplier, passerBySetup, passerBySprites, dialogs)
};
