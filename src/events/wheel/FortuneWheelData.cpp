#include "events/wheel/FortuneWheelData.h"

#include <algorithm>

#include "foundation/lists/ChanceTable.h"
#include "foundation/lists/RandomPicks.h"

int FortuneWheelData::Draw(bool isFirstSpin) const {
    std::vector<float> weights, withoutElixir;
    for (const FortuneWheelCellData& cell : cellData) {
        weights.push_back(cell.weight);
        withoutElixir.push_back(cell.reward.tyyppi == RewardType::elixir ? 0 : cell.weight);
    }
    const bool hasBetter = std::ranges::any_of(withoutElixir, [](float weight) { return weight > 0; });
    return GetRandomIndexFromWeights(isFirstSpin && hasBetter ? withoutElixir : weights);
}

void FortuneWheelData::PrintProbabilities() const {
    ChanceTable(cellData).PrintProbabilities();
}

std::vector<RewardHolder> FortuneWheelData::Prizes() const {
    std::vector<RewardHolder> prizes;
    for (const FortuneWheelCellData& cell : cellData) prizes.push_back(cell.reward);
    return prizes;
}
