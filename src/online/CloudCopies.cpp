#include "online/CloudCopies.h"

#include <functional>
#include <utility>
#include <vector>

#include "core/DataControl.h"
#include "core/SharedSaveData.h"
#include "core/save/SaveS.h"
#include "core/save/SavedProgress.h"
#include "engine/data/DataNode.h"
#include "foundation/lists/Lists.h"
#include "foundation/names/Ids.h"

namespace CloudCopies {
namespace {

// The copies of some weeks: no backup of the cloud that is older will do anybody much good.
constexpr std::size_t MOST_NAMES = 300;

// It waits in the save until there is a copy to name. So it is on disk before the cloud has heard of it, and no crash
// makes a stranger of that copy.
PerRun<std::string> next;

SharedSaveData& Shared() {
    return *DataControl::SharedSave();
}

void Add(const std::string& name) {
    std::vector<std::string>& known = Shared().cloudCopies;
    known.push_back(name);
    if (known.size() > MOST_NAMES) known.erase(known.begin());
}

void ChangeShared(SaveChanges& save, const std::function<void(DataNode&)>& change) {
    std::optional<std::string>& json = save[SaveS::GetPath(SavedProgress::SHARED_FILE, SaveFolder::Default)];
    DataNode shared = json ? DataNode::Parse(*json, DataNode::Repeated::KeepLast) : DataNode(DataNode::Members{});
    change(shared);
    json = shared.ToJson();
}

}  // namespace

bool Knows(const std::string& copy) {
    return Contains(Shared().cloudCopies, copy);
}

void PrepareNext() {
    if (!next->empty() && Knows(*next)) return;  // unless another save has been loaded since
    next = NewGuid();
    Add(*next);
}

std::string NameNext() {
    PrepareNext();
    const std::string name = std::exchange(*next, "");
    PrepareNext();
    return name;
}

void Settle(const std::string& metadata) {
    Shared().cloudCopySettled = metadata;
}

bool IsSettled(const std::string& metadata) {
    return !metadata.empty() && Shared().cloudCopySettled == metadata;
}

const std::string& Player() {
    return Shared().cloudPlayer;
}

void Adopt() {
    Shared().cloudPlayer.clear();
}

void Forget() {
    Shared().cloudCopies.clear();
    Shared().cloudCopySettled.clear();
}

void ForgetIn(SaveChanges& save) {
    ChangeShared(save, [](DataNode& shared) {
        shared["cloudCopies"] = DataNode::List{};
        shared["cloudCopySettled"] = "";
    });
}

void PutInto(SaveChanges& save, const std::string& copy, const std::string& player) {
    ChangeShared(save, [&](DataNode& shared) {
        if (!copy.empty()) shared["cloudCopies"].Add(copy);
        shared["cloudPlayer"] = player;
    });
}

void SettleIn(SaveChanges& save, const std::string& metadata) {
    ChangeShared(save, [&](DataNode& shared) {
        shared["isLoadedSave"] = true;
        shared["cloudCopySettled"] = metadata;
    });
}

}  // namespace CloudCopies
