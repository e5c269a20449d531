#include "engine/data/Asset.h"

#include "engine/data/Reader.h"

void ReadAsset(const std::string& name, void* instance, const std::vector<Field>& fields) {
    Reader reader("data/" + name + ".json");
    ReadFields(fields, ReadDataFile(reader.File()), instance, reader);
}

const RecordInfo& AssetClass(const std::string& name, const RecordInfo& own) {
    Reader reader("data/" + name + ".json");
    const RecordInfo* info = RecordFor(ReadDataFile(reader.File()), own, reader);
    return info ? *info : own;
}
