#include "engine/data/ClassInfo.h"

#include <stdexcept>
#include <unordered_map>

#include "engine/data/Method.h"

namespace {
struct Registry {
    std::vector<std::unique_ptr<ClassInfo>> all;
    std::unordered_map<std::string_view, ClassInfo*> byName;
};
// Classes register before main() runs, in any order.
Registry& Classes() {
    static Registry registry;
    return registry;
}
}  // namespace

const Method* ClassInfo::FindMethod(std::string_view method) const {
    for (const Method& known : methods()) {
        if (known.name == method) return &known;
    }
    return nullptr;
}

const ClassInfo* ClassInfo::Find(std::string_view name) {
    auto found = Classes().byName.find(name);
    return found == Classes().byName.end() ? nullptr : found->second;
}

const std::vector<std::unique_ptr<ClassInfo>>& ClassInfo::All() {
    return Classes().all;
}

ClassInfo& ClassInfo::Register(ClassInfo info) {
    Registry& registry = Classes();
    ClassInfo& kept = *registry.all.emplace_back(std::make_unique<ClassInfo>(std::move(info)));
    if (!registry.byName.emplace(kept.name, &kept).second) throw std::logic_error("two components named " + kept.name);
    return kept;
}
