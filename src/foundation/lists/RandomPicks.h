#pragma once

#include <algorithm>
#include <concepts>
#include <numeric>
#include <stdexcept>
#include <vector>

#include "engine/numbers/Random.h"
#include "foundation/lists/Lists.h"

// Something that is drawn more often the more it weighs.
template <class T>
concept IWeightedItem = requires(const T& item) {
    { item.Weight() } -> std::convertible_to<float>;
};

// True that often, from 0 for never to 1 for always.
bool BoolFromChance(float pr);

// -1 if the list is empty.
template <List L>
int GetRandomIndex(const L& list) {
    int count = static_cast<int>(std::ranges::size(list));
    return count > 0 ? Random::Range(0, count) : -1;
}

// Any item, all with the same chance. There must be one.
template <List L>
PickedFrom<L> GetRandom(L&& list) {
    if (std::ranges::empty(list)) throw std::out_of_range("there is nothing to draw from");
    return std::ranges::begin(list)[GetRandomIndex(list)];
}
// The same, but the default value if there is none.
template <List L>
PickedFrom<L> GetRandomOrDefault(L&& list) {
    if (std::ranges::empty(list)) return DefaultOf<ItemOf<L>>();
    return GetRandom(std::forward<L>(list));
}

// Any value but the excluded ones. One that occurs twice has no better chance.
template <List L, List Excluded>
ItemOf<L> GetRandomExcept(const L& list, const Excluded& exclusions) {
    std::vector<ItemOf<L>> available;
    for (const auto& item : list) {
        if (!Contains(exclusions, item) && !Contains(available, item)) available.push_back(item);
    }
    if (available.empty()) Log::Error("No available elements after exclusions.");
    return GetRandomOrDefault(available);
}

// Any item but those at the given places.
template <List L, List Excluded>
PickedFrom<L> GetRandomExceptIndexes(L&& list, const Excluded& excludedIndexes) {
    std::vector<int> available;
    for (int i = 0; ContainsIndex(list, i); ++i) {
        if (!Contains(excludedIndexes, i)) available.push_back(i);
    }
    if (available.empty()) {
        Log::Error("No available elements after excluding indexes. [{}]", ToStringRow(excludedIndexes));
        return DefaultOf<ItemOf<L>>();
    }
    return std::ranges::begin(list)[GetRandom(available)];
}

// That many items from different places, in the order drawn; none if there are fewer.
template <List L>
std::vector<ItemOf<L>> GetRandomUniques(const L& list, int count) {
    int size = static_cast<int>(std::ranges::size(list));
    if (size < count) {
        Log::Error("Cannot return {} unique elements from a sequence with {} elements", count, size);
        return {};
    }
    std::vector<int> pool(size);
    std::iota(pool.begin(), pool.end(), 0);
    std::vector<ItemOf<L>> drawn;
    while (static_cast<int>(drawn.size()) < count) {
        auto place = pool.begin() + GetRandomIndex(pool);
        drawn.push_back(std::ranges::begin(list)[*place]);
        pool.erase(place);
    }
    return drawn;
}

template <List L>
void Shuffle(L& list) {
    for (int k = static_cast<int>(std::ranges::size(list)) - 1; k > 0; --k) {
        std::swap(list[k], list[Random::Range(0, k + 1)]);
    }
}

// Draws a place, more often the more it weighs; the first one where nothing weighs anything.
int GetRandomIndexFromWeights(const std::vector<float>& weights);

template <List L>
requires IWeightedItem<ItemOf<L>> PickedFrom<L> GetRandomFromWeights(L&& weightedItems) {
    if (std::ranges::empty(weightedItems)) return DefaultOf<ItemOf<L>>();
    std::vector<float> weights;
    for (const auto& item : weightedItems) weights.push_back(item.Weight());
    return std::ranges::begin(weightedItems)[GetRandomIndexFromWeights(weights)];
}

// Splits `items` into that many parts of at least `minVal`, in random proportions.
std::vector<int> RandomDistribution(int items, int uniqueItems, int minVal = 0);
// The same, but every single item falls to any part, so that the parts are of similar size.
std::vector<int> RandomDistributionBalanced(int items, int uniqueItems, int minVal = 0);
