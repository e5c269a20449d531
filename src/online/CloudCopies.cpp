#include "online/CloudCopies.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "core/DataControl.h"
#include "core/SharedSaveData.h"
#include "core/save/SaveS.h"
#include "engine/data/DataNode.h"
#include "foundation/lists/Lists.h"
#include "foundation/names/Ids.h"

namespace CloudCopies {
namespace {

// It waits in the save until there is a copy to name. So it is on disk before the cloud has heard of it, and no crash
// makes a stranger of that copy.
PerRun<std::string> next;

std::vector<std::string>& Known() {
    return DataControl::SharedSave()->cloudCopies;
}

void Prepare() {
    next = NewGuid();
    Known().push_back(*next);
}

}  // namespace

bool Knows(const std::string& copy) {
    return Contains(Known(), copy);
}

void OnFound(const std::string& copy) {
    const auto found = std::ranges::find(Known(), copy);
    if (found != Known().end()) Known().erase(Known().begin(), found);
    if (!Knows(*next)) Prepare();
}

std::string NameNext() {
    if (!Knows(*next)) Prepare();  // another save has been loaded since
    const std::string name = *next;
    Prepare();
    return name;
}

void PutInto(SaveChanges& save, const std::string& copy) {
    std::optional<std::string>& json = save.at(SaveS::GetPath("SharedData", SaveFolder::Default));
    DataNode shared = DataNode::Parse(json.value());
    shared["cloudCopies"] = DataNode::List{copy, *next};
    json = shared.ToJson();
}

}  // namespace CloudCopies
