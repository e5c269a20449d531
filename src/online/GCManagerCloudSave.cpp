// A copy of the main game's save, with its event, that outlives the device.

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "core/save/JsonSHelper.h"
#include "core/save/SaveCopy.h"
#include "core/save/SaveHistory.h"
#include "core/save/SaveResolver.h"
#include "core/save/SaveS.h"
#include "devtools/promo/PromoStartUI.h"
#include "engine/app/App.h"
#include "engine/app/Clock.h"
#include "engine/app/Log.h"
#include "engine/data/Parsing.h"
#include "events/GameSwitch.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "foundation/texts/Versions.h"
#include "online/CloudCopies.h"
#include "online/GCManager.h"
#include "online/TwoMinesWindow.h"
#include "platform/Device.h"
#include "ui/ModalWindow.h"
#include "ui/Patience.h"
#include "ui/UIControl.h"

namespace {

// What the cloud keeps.
constexpr const char* SAVE_DATA_KEY = "SaveDataJson";
constexpr const char* SAVE_METADATA_KEY = "SaveMetaData";
constexpr const char* MAX_LEVEL_KEY = "MaxLevelReached";
const std::string DAMAGED = "Damaged", LEFT = "Left";  // before the names of what was set aside

// What the metadata tell.
constexpr const char* METADATA_VERSION_KEY = "version";
constexpr const char* METADATA_PROGRESS_KEY = "progress";
constexpr const char* METADATA_PLAYTIME_KEY = "playtime_minutes";
constexpr const char* METADATA_DATE_KEY = "date";
constexpr const char* METADATA_DEVICE_KEY = "device";
constexpr const char* METADATA_COPY_KEY = "copy";  // its name, which no other has

constexpr double SECONDS_BETWEEN_PUSHES = 600;

// Of what is on disk. Empty if that couldn't be loaded again: a copy that can is worth more.
std::string CopySave() {
    try {
        if (!SaveS::FinishWriting()) throw std::runtime_error("the disk refuses some of it");
        std::string save = JsonSHelper::SerializeFilesInDirectory(SaveFolderExtensions::Path(SaveFolder::Default));
        (void)SaveCopy::Read(save);
        return save;
    } catch (const std::exception& error) {
        Log::Warning("CLOUD: The save isn't copied: {}", error.what());
        return "";
    }
}

double MinutesPlayed() {
    return DataControl::SharedSave()->playtime / 60;
}

std::string Describe(const ProgressPoint& progress) {
    return DataNode(DataNode::Members{
                        {METADATA_VERSION_KEY, App::version},
                        {METADATA_PROGRESS_KEY, progress.SplitStr()},
                        {METADATA_PLAYTIME_KEY, fmt::format("{:.0f}", MinutesPlayed())},
                        {METADATA_DATE_KEY, DateTime::UtcNow().ToIso()},
                        {METADATA_DEVICE_KEY, Device::Name()},
                        {METADATA_COPY_KEY, CloudCopies::NameNext()},
                    })
        .ToJson();
}

double MinutesIn(const std::map<std::string, std::string>& copy) {
    const auto minutes = copy.find(METADATA_PLAYTIME_KEY);
    return minutes == copy.end() ? 0 : ParseNumber<double>(minutes->second).value_or(0);
}

bool IsNewerThanGame(const std::string& version) {
    return Utils::PartsOfVersion(version) && Utils::VertaileNykyistaVersiotaVersioon(version) < 0;
}

}  // namespace

// -- what is there --

bool GCManager::CanUseCloudOperations() {
    if (PeliControl::IsReady()) return true;
    Log::Warning("CLOUD: Can't perform cloud operations, DataControl not found or PC not inited");
    return false;
}

ProgressPoint GCManager::LocalProgress() {
    return DataControl::PC().DefaultGameProgress();
}

bool GCManager::IsRemoteBetter(const ProgressPoint& remote) {
    return remote > LocalProgress();
}

std::optional<GCManager::Metadata> GCManager::GetMetadata() const {
    const std::string text = service->GetText(SAVE_METADATA_KEY);
    if (!text.starts_with('{')) return {};
    try {
        Metadata metadata;
        const DataNode content = DataNode::Parse(text);
        for (const auto& [key, value] : content.Children()) metadata[key] = value.Text();
        return metadata;
    } catch (const std::exception& error) {
        Log::Error("Error deserializing metadata: {}", error.what());
        return {};
    }
}

std::optional<ProgressPoint> GCManager::ReadProgress() const {
    const std::string text = service->GetText(SAVE_METADATA_KEY);
    // Early versions wrote only how far it is, by what planets and galaxies were then.
    const bool isOutdated = !text.starts_with('{') && SaveResolver::V4ProgressResolved();
    if (text.empty() || isOutdated) return ProgressPoint(1, 0);
    std::optional<Metadata> metadata = GetMetadata();
    return ProgressPoint::TryParse(metadata ? (*metadata)[METADATA_PROGRESS_KEY] : text);
}

// Early ones only have a date.
std::string GCManager::NameOfCopy() const {
    Metadata copy = GetMetadata().value_or(Metadata());
    return copy[copy.contains(METADATA_COPY_KEY) ? METADATA_COPY_KEY : METADATA_DATE_KEY];
}

// Whether the mine here doesn't go on from that copy. Early ones have no name, but that of their device: one which the
// player had open for longer than this mine is from another device that is called the same.
bool GCManager::IsStranger() const {
    if (CloudCopies::Knows(NameOfCopy())) return false;
    Metadata copy = GetMetadata().value_or(Metadata());
    if (copy.contains(METADATA_COPY_KEY)) return true;
    const std::string& device = copy[METADATA_DEVICE_KEY];
    return !device.empty() && (device != Device::Name() || MinutesIn(copy) > MinutesPlayed() + 1);
}

bool GCManager::IsInQuestion() const {
    return IsStranger() || IsRemoteBetter(remoteProgress);
}

void GCManager::SyncCloudSaves() {
    if (IsAuthenticated()) {
        Instance()->service->Synchronize();
    } else {
        Log::Warning("CLOUD: Player not auth, can't sync cloud saves!");
    }
}

void GCManager::OnSynchronizeComplete(bool succeeded) {
    if (!CanUseCloudOperations()) return;
    if (!succeeded) {
        Log::Warning("CLOUD: Sync failed");
        return;
    }
    const std::optional<ProgressPoint> there = ReadProgress();
    isRemoteFetched = there.has_value();
    if (!there) {
        Log::Warning("CLOUD: Nobody knows how far the copy is: {}", service->GetText(SAVE_METADATA_KEY));
        SetDamagedCopyAside();
        return;
    }
    remoteProgress = *there;
    CloudCopies::OnFound(NameOfCopy());

    Log::Info("CLOUD: Synced. Remote: ({}), local: {}. Remote > Local: {}", remoteProgress.SimpleStr(),
              LocalProgress().SimpleStr(), IsRemoteBetter(remoteProgress));
    if (IsInQuestion() && !isLoadFromCloudWindowShown && !asking.IsRunning()) asking = StartRoutine(OfferCloudSave());
}

void GCManager::SetCopyAside(const std::string& reason) {
    for (const char* key : {SAVE_DATA_KEY, SAVE_METADATA_KEY}) service->MoveText(key, reason + key);
}

void GCManager::SetDamagedCopyAside() {
    SetCopyAside(DAMAGED);
    service->SetText(MAX_LEVEL_KEY, "");
    ForgetCloudSave();
}

void GCManager::ForgetCloudSave() {
    remoteProgress = {};
    isRemoteFetched = isLoadFromCloudWindowShown = false;
}

// -- there --

// The service itself is asked, since there is no Instance() any more while the app ends.
bool GCManager::MayPush(bool forcePush) const {
    if (!service->IsAuthenticated() || !CanUseCloudOperations()) return false;
    const std::string local = LocalProgress().SimpleStr(), remote = remoteProgress.SimpleStr();
    if (forcePush) {
        Log::Info("CLOUD: Force pushing local progress {}", local);
    } else if (!isRemoteFetched) {
        Log::Info("CLOUD: Remote not fetched, not pushing");
        return false;
    } else if (SaveHistory::HasLostSomething()) {
        Log::Info("CLOUD: The player hasn't been asked about his damaged save, not pushing");
        return false;
    } else if (IsStranger()) {
        Log::Info("CLOUD: The player hasn't been asked about the copy of another mine, not pushing");
        return false;
    } else if (IsRemoteBetter(remoteProgress)) {
        Log::Info("CLOUD: Remote {} > Local {}, not pushing to cloud", remote, local);
        return false;
    } else {
        Log::Info("CLOUD: Local {} >= Remote {}, pushing to cloud", local, remote);
    }
    return true;
}

void GCManager::PushToCloud(bool forcePush) {
    const Ref<GCManager> manager = Instance();
    if (!forcePush && Clock::SinceStart() < manager->nextPush) return;
    if (manager->MayPush(forcePush)) {
        manager->StartRoutine(manager->WriteSaveData());
    } else if (IsAuthenticated() && !manager->isRemoteFetched) {
        // The cloud wasn't there when it was asked, or the game wasn't when it answered.
        SyncCloudSaves();
    }
}

void GCManager::PushBeforeLeaving() {
    const Ref<GCManager> manager = World::Find<GCManager>();
    if (manager && manager->MayPush(false)) manager->Keep(CopySave(), LocalProgress());
}

Routine<> GCManager::WriteSaveData() {
    nextPush = Clock::SinceStart() + SECONDS_BETWEEN_PUSHES;
    const ProgressPoint progress = LocalProgress();
    const std::string replaced = service->GetText(SAVE_METADATA_KEY);
    Task<std::string> copying = InBackground(CopySave);
    const std::string save = co_await copying;
    if (service->GetText(SAVE_METADATA_KEY) == replaced) Keep(save, progress);
}

void GCManager::Keep(const std::string& save, const ProgressPoint& progress) {
    if (save.empty() || !service->IsAuthenticated() || !CanUseCloudOperations()) return;
    nextPush = Clock::SinceStart() + SECONDS_BETWEEN_PUSHES;
    if (IsInQuestion()) SetCopyAside(LEFT);
    service->SetText(SAVE_DATA_KEY, save);
    service->SetText(SAVE_METADATA_KEY, Describe(progress));
    if (!PeliControl::IsEvent) {
        service->SetText(MAX_LEVEL_KEY, std::to_string(DataControl::PC().HighestLevelReached()));
    }
    remoteProgress = progress;
    service->Synchronize();
}

// -- and back --

// Once a run, as soon as he can play the main game. Who plays an event is asked when he is back.
Routine<> GCManager::OfferCloudSave() {
    co_await Until(
        [] { return PeliControl::CanPlay() && !PeliControl::IsEvent && !DataControl::PC().IsAnyWindowOrUIActive(); });
    if (SaveS::HasKey(PromoStartUI::PROMO_KEY) || !IsInQuestion()) co_return;
    isLoadFromCloudWindowShown = true;
    AskToLoadFromCloud(remoteProgress);
}

void GCManager::AskToLoadFromCloud(const ProgressPoint& eteneminenRemotessa) {
    Metadata copy = GetMetadata().value_or(Metadata());
    if (const std::string& version = copy[METADATA_VERSION_KEY]; IsNewerThanGame(version)) {
        ModalWindow::Show(ReplaceWith(Localization::FromKey("cloud save too new"), version));
        return;
    }
    const std::optional<DateTime> date = DateTime::ParseIso(copy[METADATA_DATE_KEY]);
    const MineFacts there{.progress = eteneminenRemotessa,
                          .secondsPlayed = MinutesIn(copy) * 60,
                          .lastPlayed = date ? FormatMoment(*date) : "",
                          .device = copy[METADATA_DEVICE_KEY]};
    askedAbout = service->GetText(SAVE_METADATA_KEY);
    UIControl::Instance()->OpenCustomWindowBySetup(Template<TwoMinesWindow>("windows/TwoMines"),
                                                   TwoMines{there, {this, &GCManager::OnMineChosen}});
}

void GCManager::OnMineChosen(bool isClouds) {
    isLoadFromCloudWindowShown = false;
    if (service->GetText(SAVE_METADATA_KEY) != askedAbout) {
        SyncCloudSaves();  // he hasn't seen the one that is there now
    } else if (isClouds) {
        StartRoutine(LoadCloudSave());
    } else {
        DataControl::PC().SaveNow();
        PushToCloud(true);
    }
}

Routine<> GCManager::LoadCloudSave() {
    const Patience patience(Localization::FromKey("loading save text"));
    const std::string copy = NameOfCopy();
    Task<SaveChanges> reading = InBackground([text = service->GetText(SAVE_DATA_KEY)] { return SaveCopy::Read(text); });
    co_await Until([&] { return reading.IsDone(); });
    std::string fault;
    try {
        SaveChanges save = reading.Result();
        CloudCopies::PutInto(save, copy);
        Log::Info("CLOUD: Kaikki kunnossa, ladataan mainscene uusilla arvoilla");
        GameSwitch::GoToSave(std::move(save));
        co_return;
    } catch (const SaveCopy::TooNew& error) {
        fault = ReplaceWith(Localization::FromKey("cloud save too new"), error.what());
    } catch (const std::exception& error) {
        Log::Warning("CLOUD: Tiedostojen siirrossa meni jotain pieleen! {}", error.what());
        fault = Localization::FromKey("cloud save damaged");
        SetDamagedCopyAside();
        SyncCloudSaves();
    }
    ModalWindow::Show(fault);
}

// -- for developers --

void GCManager::ForceLoadCloudSave() {
    const Ref<GCManager> manager = Instance();
    if (manager->isRemoteFetched) {
        manager->AskToLoadFromCloud(manager->remoteProgress);
    } else {
        ModalWindow::Show("Remote not fetched! Please sync data first");
    }
}

void GCManager::RemoveCloudData() {
    const Ref<GCManager> manager = Instance();
    for (const char* key : {SAVE_DATA_KEY, SAVE_METADATA_KEY, MAX_LEVEL_KEY}) manager->service->SetText(key, "");
    manager->ForgetCloudSave();
    SyncCloudSaves();
    ModalWindow::Show("Cloud data removed!");
}

void GCManager::ShowCloudStatus() {
    const Ref<GCManager> manager = Instance();
    if (!IsAuthenticated()) {
        ModalWindow::Show("Ei olla authattu! Kokeile sign-in settingseistä");
    } else if (!manager->isRemoteFetched) {
        ModalWindow::Show("Remotea ei olla haettu!\nOdota hetki, sync savet tai poista cloud savet");
    } else {
        const double level = ParseNumber<double>(manager->service->GetText(MAX_LEVEL_KEY)).value_or(0);
        ModalWindow::Show(fmt::format("Sync success\n\nRemote {}\nLocal {}\nRemote max level reached {}",
                                      manager->remoteProgress.SimpleStr(), LocalProgress().SimpleStr(), Format(level)));
    }
}

void GCManager::PrintMetaData() {
    Log::Info("{}", Instance()->service->GetText(SAVE_METADATA_KEY));
}
