#include "core/save/SaveUtils.h"

#include "core/PeliControl.h"
#include "core/TimeAway.h"
#include "core/save/JsonSHelper.h"
#include "core/save/SaveCopy.h"
#include "core/save/SaveS.h"
#include "core/save/SavedProgress.h"
#include "engine/app/Log.h"
#include "engine/files/Files.h"
#include "events/GameSwitch.h"
#include "foundation/texts/Localization.h"
#include "foundation/time/NetworkTime.h"

namespace SaveUtils {
namespace {

SaveFile Parse(const std::string& json) {
    return SaveFile(DataNode::Parse(json, DataNode::Repeated::KeepLast));
}

// The file's values; none if there is no such file.
std::optional<SaveFile> Look(const std::string& path, const std::string& filename) {
    std::string file = path + "/" + filename + ".json";
    if (!Files::Exists(file)) return {};
    return Parse(SaveS::ReadDataFromPath(file));
}

std::optional<SaveFile> Open(const std::string& path, const std::string& filename) {
    SaveS::FinishWriting();
    return Look(path, filename);
}

ProgressPoint ProgressOf(const SaveFile& values) {
    return {values.GetInt(SavedProgress::MINE_LEVEL), values.GetInt(SavedProgress::PRESTIGE),
            values.GetInt(SavedProgress::GALAXY)};
}

// That game goes on as if it had been saved just now: nothing was mined since, and its event has as long to go as then.
void LeaveOutTimeSince(SaveChanges& save) {
    std::optional<DateTime> saved;
    for (const SaveFolder folder : {SaveFolder::Default, SaveFolder::Event}) {
        const auto file = save.find(SaveS::GetPath(SaveS::DEFAULT_FILE, folder));
        if (file == save.end()) continue;
        SaveFile values = Parse(file->second.value());
        saved = std::max(saved, TimeAway::SettledTill(values));
        values.AddData(PeliControl::NO_TIME_KEY, 1);
        file->second = values.ToJson();
    }
    std::optional<std::string>& shared = save.at(SaveS::GetPath(SavedProgress::SHARED_FILE, SaveFolder::Default));
    SaveFile values = Parse(shared.value());
    const char* const END = "activeEventEndDateUTC";
    const DateTime end = values.Get<DateTime>(END);
    if (end == DateTime() || !saved) return;
    values.AddData(END, end + std::max(NetworkTime::UtcNow() - *saved, 0.0));
    shared = values.ToJson();
}

}  // namespace

ProgressPoint ProgressInPath(const std::string& path) {
    std::optional<SaveFile> values = Open(path, SaveS::DEFAULT_FILE);
    return values && values->HasKey(SavedProgress::MINE_LEVEL) ? ProgressOf(*values) : ProgressPoint();
}

ProgressPoint ProgressIn(const SaveChanges& save) {
    return ProgressOf(Parse(save.at(SaveS::GetPath(SaveS::DEFAULT_FILE, SaveFolder::Default)).value()));
}

std::optional<std::string> VersionInPath(const std::string& path) {
    std::optional<SaveFile> values = Open(path, SavedProgress::SHARED_FILE);
    if (!values || values->GetString("lastVersion").empty()) return {};
    return values->GetString("lastVersion");
}

std::optional<DateTime> DateInPath(const std::string& path) {
    std::optional<SaveFile> values = Open(path, SaveS::DEFAULT_FILE);
    if (!values) return {};
    return DateTime::ConvertToDateTime(values->GetString("EdellinenDateTime"));
}

Language LanguageOfOpenGame(const std::string& path) {
    try {
        std::string language = Look(path, SaveS::DEFAULT_FILE).value_or(SaveFile()).GetString("Language");
        if (!language.empty()) return Localization::GetLanguageFromString(language);
    } catch (const std::exception& error) {
        Log::Info("{} isn't to be read now: {}", path, error.what());
    }
    return Localization::GetSystemLanguageOrDefault();
}

Task<> ReplaceMainSaveWith(std::string path, bool passTime) {
    Task<SaveChanges> reading =
        InBackground([path] { return SaveCopy::Read(JsonSHelper::SerializeFilesInDirectory(path)); });
    SaveChanges save = co_await reading;
    if (!passTime) LeaveOutTimeSince(save);
    GameSwitch::GoToSave(std::move(save));
}

void RemoveAccount(const std::string& path) {
    // What interrupted writings and damaged files have left may hold it too.
    SaveS::DeleteAllFilesFromDirectory(path, "*.json.*");
    std::optional<SaveFile> values = Open(path, SavedProgress::SHARED_FILE);
    if (!values) return;
    for (const char* key :
         {"cloudAuthID", "cloudFriendCode", "isCloudUserCreated", "cloudCopySettled", "cloudPlayer", "analyticsUserID"})
        values->DeleteKey(key);
    // Otherwise the account would go out with the rest.
    if (!SaveDisk::Write(path + "/" + SavedProgress::SHARED_FILE + ".json", values->ToJson()))
        throw std::runtime_error("Can't take the account out of " + path);
}

}  // namespace SaveUtils
