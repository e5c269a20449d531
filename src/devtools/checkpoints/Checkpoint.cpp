#include "devtools/checkpoints/Checkpoint.h"

#include <algorithm>
#include <regex>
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

// The part in brackets; empty if there is nothing like it.
std::string Find(const char* pattern, const std::string& text) {
    std::smatch found;
    return std::regex_search(text, found, std::regex(pattern)) ? found[1].str() : "";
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

CheckpointMetadata ResolveMetadataFromFoldername(const std::string& folderName) {
    // A version is no date.
    std::string date = Find(R"((?:^|[^v\d.])(\d{1,2}\.\d{1,2}\.\d{2,4}))", folderName);
    const std::size_t year = date.rfind('.') + 1;
    if (date.size() - year == 2) date.insert(year, "20");
    CheckpointMetadata facts{{"progress", Find(R"(_ (G\d+-P\d+-L\d+)\.zip)", folderName)},
                             {"version", Find(R"(v(\d+\.\d+\.\d+))", folderName)},
                             {"date", date}};
    std::erase_if(facts, [](const auto& fact) { return fact.second.empty(); });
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
