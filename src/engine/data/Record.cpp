#include "engine/data/Record.h"

#include <stdexcept>
#include <unordered_map>

#include "engine/data/Reader.h"

namespace {
std::unordered_map<std::string, std::unique_ptr<RecordInfo>>& Records() {
    static std::unordered_map<std::string, std::unique_ptr<RecordInfo>> records;
    return records;
}
}  // namespace

const RecordInfo* RecordInfo::Find(std::string_view name) {
    auto found = Records().find(std::string(name));
    return found == Records().end() ? nullptr : found->second.get();
}

std::vector<const RecordInfo*> RecordInfo::Family(const RecordInfo& base) {
    std::vector<const RecordInfo*> family;
    for (const auto& [name, info] : Records()) {
        if (info->Is(base)) family.push_back(info.get());
    }
    return family;
}

RecordInfo& RecordInfo::Register(RecordInfo info) {
    auto [place, isNew] = Records().emplace(info.name, std::make_unique<RecordInfo>(info));
    if (!isNew) throw std::logic_error("two records named " + info.name);
    return *place->second;
}

const RecordInfo* RecordFor(const DataNode& from, const RecordInfo& own, Reader& reader) {
    const DataNode* is = from.Find("is");
    const RecordInfo* info = is ? RecordInfo::Find(is->Text()) : &own;
    if (!info || !info->Is(own) || !info->make) {
        reader.Error(from, "\"is\" must name a kind of " + own.name);
        return nullptr;
    }
    return info;
}
