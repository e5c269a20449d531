#pragma once

#include <algorithm>
#include <span>
#include <string>
#include <vector>

#include "foundation/FormatExtensions.h"
#include "foundation/RandomPicks.h"

// Draws from two groups: things with a chance of their own, which are tried first, and things that share the rest by
// their weights. It refers to the lists, which must outlast it.
template <IWeightedItem T>
class ChanceTable {
public:
    explicit ChanceTable(const std::vector<T>& weights, const std::vector<T>& constantChances = {})
        : weights(weights), constantChances(constantChances) {
        std::string fault = Fault();
        if (!fault.empty()) Log::Error("Not a valid chance table! {}", fault);
    }

    const T& GetRandom() const {
        float drawn = Random::Range(0.0f, 1.0f), sum = 0;
        for (const T& item : constantChances) {
            sum += item.Weight();
            if (drawn < sum) return item;
        }
        return GetRandomFromWeights(weights);
    }

    // "Gold: 12.50 %" for each, the likeliest first.
    std::vector<std::string> GetProbabilityStringTable() const {
        std::vector<Chance> chances = Chances();
        std::ranges::stable_sort(chances, std::greater(), &Chance::probability);
        std::vector<std::string> table;
        for (const Chance& chance : chances) {
            table.push_back(ToText(*chance.item) + ": " + FormatPercentage(chance.probability, 2) + " %");
        }
        return table;
    }
    std::string GetProbabilityFullString() const { return ToStringColumn(GetProbabilityStringTable()); }
    void PrintProbabilities() const { Log::Info("{}", GetProbabilityFullString()); }

private:
    struct Chance {
        const T* item;
        float probability;
    };

    static float Sum(std::span<const T> items) {
        float sum = 0;
        for (const T& item : items) sum += item.Weight();
        return sum;
    }
    std::vector<Chance> Chances() const {
        float rest = (1 - Sum(constantChances)) / Sum(weights);
        std::vector<Chance> chances;
        for (const T& item : constantChances) chances.push_back({&item, item.Weight()});
        for (const T& item : weights) chances.push_back({&item, rest * item.Weight()});
        return chances;
    }
    // Chances such as ten times 0.1 needn't add up to the last digit.
    std::string Fault() const {
        constexpr float tolerance = 1e-5f;
        float sum = Sum(constantChances);
        if (weights.empty() && std::abs(sum - 1) > tolerance) return "Table needs at least one weighted item!";
        return sum > 1 + tolerance ? "Sum of constant chanches needs to be <= 1!" : "";
    }

    std::span<const T> weights, constantChances;
};
