#include "engine/data/Asset.h"

#include <set>

#include "engine/data/Reader.h"
#include "engine/files/Files.h"

namespace {
struct KnownDataFiles {
    std::vector<std::pair<std::string, void (*)(const std::string&)>> declared;
    std::set<std::string> names;
};
// Made by the first declaration: they come while the program's global objects are being made, in any order.
KnownDataFiles& Known() {
    static KnownDataFiles known;
    return known;
}
}  // namespace

void DeclareDataFile(const std::string& name, void (*load)(const std::string& name)) {
    Known().declared.emplace_back(name, load);
    Known().names.insert(name);
}

void NoteNamedByData(const std::string& name) {
    Known().names.insert(name);
}

void LoadDeclaredDataFiles() {
    for (const auto& [name, load] : Known().declared) load(name);
}

std::vector<std::string> UnreadDataFiles() {
    std::vector<std::string> unread;
    for (const std::string& file : Files::ListAssets("data")) {
        std::string name = file.substr(5, file.rfind('.') - 5);  // without "data/" and ".json"
        if (!Known().names.contains(name)) unread.push_back(file);
    }
    return unread;
}

void ReadAsset(const std::string& name, void* instance, const std::vector<Field>& fields) {
    Reader reader("data/" + name + ".json");
    DataNode file = ReadDataFile(reader.File());
    if (const DataNode* used = file.Find("use")) {
        NoteNamedByData(used->Text());
        ReadAsset(used->Text(), instance, fields);
        file.Remove("use");
    }
    ReadFields(fields, file, instance, reader);
}

const RecordInfo& AssetClass(const std::string& name, const RecordInfo& own) {
    Reader reader("data/" + name + ".json");
    const RecordInfo* info = RecordFor(ReadDataFile(reader.File()), own, reader);
    return info ? *info : own;
}
