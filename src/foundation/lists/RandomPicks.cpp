#include "foundation/lists/RandomPicks.h"

namespace {

// Every part has its least share, and `left` is still to be given away.
struct Parts {
    std::vector<int> sizes;
    int left;

    Parts(int items, int uniqueItems, int minVal, const char* instead) {
        if (items < uniqueItems * minVal) {
            Log::Warning(
                "Can't set all unique items ({}) to minVal {}, because there are not enough items (items = {}). Using "
                "{}",
                uniqueItems, minVal, items, instead);
            minVal = 0;
        }
        sizes.assign(uniqueItems, minVal);
        left = items - uniqueItems * minVal;
    }
    void GiveOneByOne() {
        for (; left > 0; --left) ++sizes.at(Random::Range(0, static_cast<int>(sizes.size())));
    }
};

}  // namespace

bool BoolFromChance(float pr) {
    return Random::Value() < pr;
}

int GetRandomIndexFromWeights(const std::vector<float>& weights) {
    float drawn = Random::Range(0.0f, std::accumulate(weights.begin(), weights.end(), 0.0f));
    float sum = 0;
    for (int i = 0; ContainsIndex(weights, i); ++i) {
        sum += weights[i];
        if (sum > drawn) return i;
    }
    return 0;
}

std::vector<int> RandomDistribution(int items, int uniqueItems, int minVal) {
    Parts parts(items, uniqueItems, minVal, "minval of 0");
    std::vector<float> weights(uniqueItems);
    for (float& weight : weights) weight = Random::Value();
    float sum = std::accumulate(weights.begin(), weights.end(), 0.0f);
    int toShare = parts.left;
    for (int i = 0; i < uniqueItems && sum > 0; ++i) {
        int share = std::min(static_cast<int>(weights[i] / sum * toShare), parts.left);
        parts.sizes[i] += share;
        parts.left -= share;
    }
    parts.GiveOneByOne();
    return parts.sizes;
}

std::vector<int> RandomDistributionBalanced(int items, int uniqueItems, int minVal) {
    Parts parts(items, uniqueItems, minVal, "minVal 0");
    parts.GiveOneByOne();
    return parts.sizes;
}
