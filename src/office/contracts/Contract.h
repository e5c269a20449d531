#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/inventory/RewardHolder.h"
#include "core/save/ISaveFile.h"
#include "office/contracts/ContractsData.h"

class Timer;
class ToimistoKerros;

// A contract that the office may take on today, or a way to find new people. Cards make it shorter for as long as it
// only lies on the table.
class ArvottuContract {
public:
    RewardHolder palkinto;
    float kesto = 0;      // seconds that it will take
    float alkukesto = 0;  // and would without cards; 0 in old saves
    std::string nimi;
    double workerhinta = 0;  // employees that it takes
    ContractDifficulty difficulty = ContractDifficulty::easy;
    bool goldenContract = false;
    bool kaynnistetty = false;  // it was taken, and stays in the list until new ones are drawn
    FIELDS(palkinto, kesto, alkukesto, nimi, workerhinta, difficulty, goldenContract, kaynnistetty)

    ArvottuContract() = default;
    explicit ArvottuContract(const ContractData& data);

    std::string NimiLokalisoitu() const;
    bool CanAfford() const;
    bool IsRecruiting() const { return palkinto.tyyppi == RewardType::employee; }
    // What the office learns from it.
    double XP() const;
    const ContractDifficultyData& DifficultyData() const;
    // Takes the cards that the player has now into account.
    void RefreshDuration();
    // Lets coins keep up with what the mine earns: it may have been drawn on the first minute of a new planet.
    void RefreshIncome();

private:
    float UncutDuration() const { return alkukesto > 0 ? alkukesto : kesto; }
};

// A contract that one floor of the office works on, until its reward is claimed. Of one that recruits, the new people
// come in while it runs, and nothing is left to be claimed.
class Contract {
public:
    int kerrosInd = 0;              // the floor, from 0
    double kestoIlmanBoosteja = 0;  // seconds without the help of cards; 0 in old saves
    double alkukesto = 0;           // with it
    std::string nimi;
    RewardHolder palkinto;
    ContractDifficulty difficulty = ContractDifficulty::easy;
    double tallennusAikaaJaljella = 0;
    bool IsCompleted = false;
    double EmployeesAnnettu = 0;
    FIELDS(kerrosInd, kestoIlmanBoosteja, alkukesto, nimi, palkinto, difficulty, tallennusAikaaJaljella, IsCompleted,
           EmployeesAnnettu)

    std::shared_ptr<Timer> timer;
    NOT_SAVED(timer)

    static std::shared_ptr<Contract> Start(const ArvottuContract& offer, int kerrosInd);
    static void KaynnistaLatauksesta(const std::shared_ptr<Contract>& contract);
    void AsetaTallenustiedot();

    // Lets in the people that have been found by now.
    void AnnaEmployees();
    void OnTimerValmis();

    std::string NimiLokalisoitu() const;
    // None while the building has no such floor.
    Ref<ToimistoKerros> VastaavaKerros() const;
    bool Rekry() const { return palkinto.tyyppi == RewardType::employee; }
    double TimeLeft() const;
    double XP() const;
    const ContractDifficultyData& DifficultyData() const;

    // Diamonds that end it now.
    int Skiphinta() const;
    // The seconds that an advertisement saves, and whether that ends it.
    double Videoskipaika() const;
    bool VoidaankoSuoraanVideoskip() const;

private:
    static void StartTimer(const std::shared_ptr<Contract>& contract, double seconds);
};

// What is remembered of the office's contracts: the file "ContractData".
class ContractSaveData : public ISaveFile {
public:
    int mainlevel = 1;
    double xp = 0;
    int todellinenlevel = 1;
    int rekryslotteja = 0;
    std::vector<std::shared_ptr<ArvottuContract>> arvotut;
    std::vector<std::shared_ptr<Contract>> contractit;

    // Leaves out what only a damaged file says.
    void Mend(const ContractsData& data);

    FIELDS(mainlevel, xp, todellinenlevel, rekryslotteja, arvotut, contractit)
    RECORD(ContractSaveData, ISaveFile)
};
