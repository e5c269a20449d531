#include "devtools/checkpoints/Checkpoint.h"

#include <algorithm>
#include <tuple>

#include "core/DataControl.h"
#include "core/SharedSaveData.h"
#include "core/save/SaveFolder.h"
#include "core/save/SaveUtils.h"
#include "engine/app/App.h"
#include "engine/app/Log.h"
#include "engine/data/DataNode.h"
#include "engine/data/Parsing.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/time/DateTime.h"
#include "shop/offers/PurchaseSaveData.h"

namespace {

std::string WriteDate(const DateTime& date) {
    return fmt::format("{}.{}.{}", date.Day(), date.Month(), date.Year());
}

// Year, month and day; zeros for what is no date.
std::tuple<int, int, int> ReadDate(const std::string& text) {
    const std::vector<std::string_view> parts = Split(text, '.');
    if (parts.size() != 3) return {};
    return {ParseNumber<int>(parts[2]).value_or(0), ParseNumber<int>(parts[1]).value_or(0),
            ParseNumber<int>(parts[0]).value_or(0)};
}

}  // namespace

std::string Checkpoint::Fact(const std::string& key) const {
    const auto found = std::ranges::find(metadata, key, &std::pair<std::string, std::string>::first);
    return found == metadata.end() ? "" : found->second;
}

void SortCheckpoints(std::vector<Checkpoint>& checkpoints, CheckpointSortOption by) {
    if (by == CheckpointSortOption::Date) {
        std::ranges::stable_sort(checkpoints, {}, [](const Checkpoint& one) { return ReadDate(one.Fact("date")); });
    } else if (by == CheckpointSortOption::Progress) {
        std::ranges::stable_sort(checkpoints, {}, [](const Checkpoint& one) {
            return ProgressPoint::TryParse(one.Fact("progress")).value_or(ProgressPoint());
        });
    }
}

namespace CheckpointFacts {

CheckpointMetadata OfPlayedGame() {
    const std::string folder = SaveFolderExtensions::Path(SaveFolder::Default);
    return {{"progress", SaveUtils::ProgressInPath(folder).SimpleStr()},
            {"version", std::string(App::version)},
            {"playtime", FormatTime(std::floor(DataControl::SharedSave()->playtime))},
            {"iap total", fmt::format("${}", PurchasesTotal(PurchaseSaveData::Get()->allRealMoneyPurchases))},
            {"date", WriteDate(DateTime::UtcNow())}};
}

CheckpointMetadata OfFolder(const std::string& path) {
    CheckpointMetadata facts;
    try {
        facts.emplace_back("progress", SaveUtils::ProgressInPath(path).SimpleStr());
        if (const auto version = SaveUtils::VersionInPath(path)) facts.emplace_back("version", *version);
        if (const auto date = SaveUtils::DateInPath(path)) facts.emplace_back("date", WriteDate(*date));
    } catch (const std::exception& error) {
        Log::Warning("{} isn't to be read: {}", path, error.what());
    }
    return facts;
}

std::string ToJson(const CheckpointMetadata& metadata) {
    DataNode::Members members;
    for (const auto& [key, value] : metadata) members.emplace_back(key, value);
    return DataNode(members).ToJson();
}

CheckpointMetadata FromJson(const std::string& json) {
    CheckpointMetadata metadata;
    try {
        const DataNode facts = DataNode::Parse(json, DataNode::Repeated::KeepLast);
        for (const auto& [key, value] : facts.Children()) metadata.emplace_back(key, value.Text());
    } catch (const std::exception& error) {
        Log::Warning("The facts of a checkpoint make no sense: {}", error.what());
    }
    return metadata;
}

}  // namespace CheckpointFacts
