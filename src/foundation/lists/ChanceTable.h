#pragma once

#include <algorithm>
#include <map>
#include <span>
#include <string>
#include <vector>

#include "foundation/lists/RandomPicks.h"
#include "foundation/texts/D.h"
#include "foundation/texts/FormatExtensions.h"

// Draws from two groups: things with a chance of their own, which are tried first, and things that share the rest by
// their weights. It refers to the lists, which must outlast it.
template <IWeightedItem T>
class ChanceTable {
public:
    explicit ChanceTable(const std::vector<T>& weights, const std::vector<T>& constantChances = {})
        : weights(weights), constantChances(constantChances) {
        auto [valid, reason] = IsValid();
        if (!valid) D::LogError("Not a valid chance table! " + reason);
    }

    const T& GetRandom() const {
        float drawn = Random::Range(0.0f, 1.0f), sum = 0;
        for (const T& item : constantChances) {
            sum += item.Weight();
            if (drawn < sum) return item;
        }
        return GetRandomFromWeights(weights);
    }

    // Each thing with its chance in the end.
    std::vector<std::pair<const T*, float>> ToDict() const {
        float rest = (1 - Sum(constantChances)) / Sum(weights);
        std::vector<std::pair<const T*, float>> chances;
        for (const T& item : constantChances) chances.emplace_back(&item, item.Weight());
        for (const T& item : weights) chances.emplace_back(&item, rest * item.Weight());
        return chances;
    }
    // "Gold: 12.50 %" for each, the likeliest first.
    std::vector<std::string> GetProbabilityStringTable() const {
        auto chances = ToDict();
        std::ranges::stable_sort(chances, std::greater(), &std::pair<const T*, float>::second);
        std::vector<std::string> table;
        for (auto [item, chance] : chances) table.push_back(ToText(*item) + ": " + FormatPercentage(chance, 2) + " %");
        return table;
    }
    std::string GetProbabilityFullString() const { return ToStringColumn(GetProbabilityStringTable()); }
    void PrintProbabilities() const { D::Log(GetProbabilityFullString()); }
    // Logs how often each one really comes up.
    void RunProbabilityTest() const {
        constexpr int draws = 100000;
        std::map<std::string, int> counted;
        for (int i = 0; i < draws; ++i) ++counted[ToText(GetRandom())];
        std::vector<std::pair<std::string, int>> counts(counted.begin(), counted.end());
        std::ranges::stable_sort(counts, std::greater(), &std::pair<std::string, int>::second);
        std::vector<std::string> shares;
        for (const auto& [item, count] : counts) shares.push_back(fmt::format("{} {}", item, float(count) / draws));
        D::Log(counts);
        D::Log(shares);
    }

    // Whether the chances make sense, and if not, why.
    std::pair<bool, std::string> IsValid() const {
        float sum = Sum(constantChances);
        if (weights.empty() && sum != 1) return {false, "Table needs at least one weighted item!"};
        if (sum > 1) return {false, "Sum of constant chanches needs to be <= 1!"};
        return {true, ""};
    }

private:
    static float Sum(std::span<const T> items) {
        float sum = 0;
        for (const T& item : items) sum += item.Weight();
        return sum;
    }

    std::span<const T> weights, constantChances;
};
