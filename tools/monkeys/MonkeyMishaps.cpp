// What goes wrong around the game: in the shop, on the way to the cloud, on the disk and with the saves.

#include <fmt/format.h>

#include <algorithm>
#include <thread>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/save/SaveDisk.h"
#include "core/save/SaveHistory.h"
#include "core/save/SaveS.h"
#include "core/save/SaveUtils.h"
#include "foundation/texts/Localization.h"
#include "online/GCManager.h"
#include "online/TwoMinesWindow.h"
#include "shop/OstotController.h"
#include "shop/ShopData.h"
#include "shop/money/PocketMoney.h"
#include "shop/money/PocketMoneyAccount.h"
#include "shop/offers/Offer.h"
#include "shop/offers/OfferControl.h"
#include "tests/core/save/DiskSteps.h"
#include "tools/monkeys/Monkey.h"
#include "ui/ModalWindow.h"

namespace {

constexpr double longestChange = 30;

std::string MainSave() {
    return SaveFolderExtensions::Path(SaveFolder::Default);
}

// By their paths, with what belongs to the device.
std::vector<std::string> FilesOf(SaveFolder folder) {
    std::vector<std::string> paths{Files::DataFolder() + "/preferences"};
    for (const std::string& name : Files::List(SaveFolderExtensions::Path(folder)))
        if (name.ends_with(".json")) paths.push_back(SaveFolderExtensions::Path(folder) + "/" + name);
    return paths;
}

// Whether that lies in the damaged file, or may come out of it.
bool IsKeptIn(const std::string& file, const std::string& what) {
    if (file.find("/EventSave/") != file.npos) return false;
    if (file.ends_with("/AvaamattomatChestit.json")) return true;
    if (file.ends_with("/Inventory.json")) return what.starts_with("kortti");
    const bool isShared = what == "diamonds" || what.starts_with("timeWarp");
    if (file.ends_with("/SharedData.json")) return isShared;
    return file.ends_with("/DefFile.json") && !isShared && !what.starts_with("kortti");
}

// Whether he is asked about its loss, rather than only told.
bool IsWorthADay(const std::string& file) {
    const std::string name = file.substr(file.rfind('/') + 1);
    return file.find("/EventSave/") == file.npos && SaveHistory::IsWorthADay(name.substr(0, name.find('.')));
}

// From an aunt: the bank's own would be spent on the first day of each month.
void FillAccount() {
    const std::string file = Files::DataFolder() + "/pocket-money";
    DataNode account = DataNode::Parse(Files::Read(file).value_or("{}"));
    account["cents"] = 2 * PocketMoneyAccount::MONTHLY;
    Files::Write(file, account.ToJson());
}

bool HasOpenOrders() {
    const std::optional<PocketMoneyAccount> account = PocketMoneyAccount::Open();
    return !account ||
           std::ranges::any_of(account->Orders(), [](const PaidOrder& order) { return !order.isConfirmed; });
}

}  // namespace

// -- the shop --

// Whatever can be had for money now. The store's sheet stays open for others to tap.
void Monkey::BuySomething() {
    if (!PeliControl::CanPlay()) return;
    const auto mood = static_cast<StoreMood>(dice.Range(0, int(StoreMood::silent) + 1));
    PocketMoney::Instance()->SetMood(mood);
    std::vector<std::string> skus{OstotController::NO_ADS_SKU};
    for (const OstoOikea& pack : DataControl::ShopData().diamondPurchaseData->purchases) skus.push_back(pack.sku);
    for (const auto& offer : OfferControl::Instance()->PaallaOlevatOfferit())
        if (const OstoOikeaOffer* real = offer->RealData()) skus.push_back(real->sku);
    const std::string& sku = skus[dice.Range(0, int(skus.size()))];
    Note(fmt::format("  {}, and the store: {}", sku, EnumName(mood)));
    if (Chance(0.7)) FillAccount();
    OstotController::Purchase(sku);
    Run(dice.Range(0.0, 1.0));
    if (Chance(0.8) && PocketMoney::Instance()) PocketMoney::Instance()->Buy();
}

void Monkey::ChangeAds() {
    Ref<TownAds> town = World::Find<TownAds>();
    if (!town) return;
    supply = Chance(0.4) ? AdSupply::plenty : static_cast<AdSupply>(dice.Range(0, int(AdSupply::missing) + 1));
    Note(fmt::format("  {}", EnumName(supply)));
    town->SetSupply(supply);
}

// -- others --

// In the middle of an answer, if anybody has asked.
void Monkey::EndServer() {
    if (!surroundings.endServer) return;
    const std::jthread end([this, wait = std::chrono::microseconds(dice.Range(0, 50'000))] {
        std::this_thread::sleep_for(wait);
        surroundings.endServer();
    });
    if (Chance(0.7)) VisitFriends();
    if (PeliControl::CanPlay() && Chance(0.5)) GCManager::PushToCloud(true);
    Run(dice.Range(0.0, 2.0));
}

// -- the disk --

// What others need on it is gone again later.
void Monkey::FillDisk() {
    if (memory.room) {
        memory.room.reset();
    } else {
        memory.room = Chance(0.5) ? 100 : 10'000;
    }
    Note(memory.room ? fmt::format("  room for {} bytes", *memory.room) : "  there is room again");
    SetRoom();
    if (memory.room) return;
    Run(0.1);  // the game saves once a frame
    Settle();
}

void Monkey::SetRoom() {
    DiskSteps::room = memory.room ? size_t(*memory.room) : SIZE_MAX;
}

// -- the save --

bool Monkey::IsSaveWhole() const {
    return PeliControl::CanPlay() && !PeliControl::IsEvent && !memory.room && !HasOpenOrders() && !IsStillDamaged();
}

// A file of the save is cut short, some of its bytes turn or a single bit, it vanishes, or yesterday's lies there. He
// must hear of what that costs him, and be offered an earlier day. Nothing else may be lost.
void Monkey::DamageSave() {
    if (!IsSaveWhole()) return;
    const Belongings before = Settle();
    SaveS::FinishWriting();
    const std::optional<SaveHistory::Day> day = SaveHistory::FindLatest(MainSave());
    const std::vector<std::string> files = FilesOf(Chance(0.15) ? SaveFolder::Event : SaveFolder::Default);
    const std::string file = files[dice.Range(0, int(files.size()))];
    const bool canBeNoticed = Damage(file, day ? day->files : SaveChanges());
    for (Belongings* known : {&memory.least, &memory.most})
        std::erase_if(*known, [&](const auto& one) { return IsKeptIn(file, one.first); });
    game.Kill();
    if (!AwaitGame()) return;
    Compare(memory.least, memory.most);
    const Belongings now = LookIntoPurse();
    for (const auto& [what, amount] : before) {
        const bool isLost = what != "income" && now.contains(what) && now.at(what) < amount * (1 - 1e-9);
        if (IsKeptIn(file, what) && isLost && !isTold && canBeNoticed)
            Report(fmt::format("lost without a word: {} with {}", what, file));
    }
    if (!isTold && day && IsWorthADay(file) && IsOpen("save file damaged"))
        Report("no save of an earlier day is offered");
    ForgetPurse();
}

// An older file is as good as any, and one that no day has seen may never have been there.
bool Monkey::Damage(const std::string& file, const SaveChanges& day) {
    std::string text = Files::Read(file).value_or("");
    const int size = int(text.size());
    const auto old = day.find(file);
    switch (dice.Range(0, 4)) {
        case 0:
            text.resize(dice.Range(0, size + 1));
            break;
        case 1:
            // A single bit leaves many a text that can be read.
            for (int hits = size ? dice.Range(0, 20) : 0; hits > 0; --hits)
                text[dice.Range(0, size)] = char(dice.Range(0, 256));
            if (text == Files::Read(file) && size > 0) text[dice.Range(0, size)] ^= char(1 << dice.Range(0, 8));
            break;
        case 2:
            Note("  without " + file);
            Files::Delete(file);
            return old != day.end();
        default:
            if (old == day.end() || !old->second) return false;
            Note("  with an older " + file);
            SaveDisk::Write(file, *old->second);
            return false;
    }
    Note(fmt::format("  with {} of {} bytes of {}", text.size(), size, file));
    Files::Write(file, text);
    memory.damagedFile = file;
    memory.damagedText = HashOf(text);
    return true;
}

// Somebody else's whole save takes the place of his own, which is kept for him to come back to.
void Monkey::ExchangeSave() {
    if (!IsSaveWhole()) return;
    const Belongings own = Settle();
    const std::string copies = folder + "/others/", borrowed = folder + "/borrowed";
    const std::vector<std::string> others = Files::List(copies);
    const std::string taken = others.empty() ? "" : others[dice.Range(0, int(others.size()))];
    const Belongings had = memory.others[taken];
    if (!taken.empty()) Files::Move(copies + taken, borrowed);
    const std::string left = others.size() < 3 ? fmt::format("{}", memory.played) : taken;
    SaveS::CopyToDir(MainSave(), copies + left);
    memory.others[left] = own;
    if (taken.empty()) return;
    Note(fmt::format("  takes {} and leaves {}", taken, left));
    const Ref<PeliControl> before(&DataControl::PC());
    const Task<> loading = SaveUtils::ReplaceMainSaveWith(borrowed, Chance(0.5));
    while (!loading.IsDone()) Run(0.1);
    Files::Delete(borrowed);
    loading.Result();
    CheckOtherGame(before, had);
}

// A copy of his save goes to the cloud and comes back from there.
void Monkey::FetchFromCloud() {
    if (!IsSaveWhole() || !GCManager::IsAuthenticated()) return;
    const Belongings own = Settle();
    GCManager::PushToCloud(true);
    Run(1);
    const Ref<PeliControl> before(&DataControl::PC());
    GCManager::ForceLoadCloudSave();
    for (double waited = 0; !World::Find<TwoMinesWindow>(); waited += 0.1) {
        if (waited > 5) return;  // something else is asked
        Run(0.1);
    }
    Run(0.5);  // it pops up first
    if (!TapButton("Other/Go On")) return;
    CheckOtherGame(before, own);
}

void Monkey::CheckOtherGame(const Ref<PeliControl>& before, const Belongings& had) {
    for (double waited = 0; before && waited < longestChange; waited += 0.1) Run(0.1);
    if (before) return Report(fmt::format("the other save isn't loaded: {}", Dialog()));
    if (AwaitGame() && !had.empty()) {
        Belongings most = had;
        most["coins"] = 1e300;  // that game went on without him
        const std::optional<PocketMoneyAccount> account = PocketMoneyAccount::Open();
        for (const PaidOrder& order : account ? account->Orders() : std::vector<PaidOrder>()) {
            // What he owns for good comes along.
            const OstoOikea* osto = order.isForGood ? DataControl::ShopData().ProductDataForSKU(order.sku) : nullptr;
            for (const RewardHolder& reward : osto ? osto->rewards : std::vector<RewardHolder>())
                most[std::string(EnumName(reward.tyyppi))] += reward.maara;
        }
        if (LookIntoPurse().at("planet") != had.at("planet")) Report("another planet than in the save that was loaded");
        Compare(had, most);
    }
    ForgetPurse();
}

// A dialog that says this. Parts of it may be filled in.
bool Monkey::IsOpen(const char* text) {
    const std::string begin = Localization::FromKey(text);
    return Dialog().starts_with(begin.substr(0, begin.find_first_of("$\n")));
}

std::string Monkey::Dialog() {
    const Ref<ModalWindow> dialog = ModalWindow::Instance();
    return dialog && dialog->IsOpen() ? game.Print("Dialog/Card/Text.Text.text").Text() : "";
}

// Whether it is there, and nothing covers it.
bool Monkey::TapButton(const std::string& name) {
    for (const GameHarness::Target& target : game.Look()) {
        if (!target.path.ends_with("/" + name)) continue;
        game.TapAt(target.point);
        return true;
    }
    return false;
}
