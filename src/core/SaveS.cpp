#include "core/SaveS.h"

#include <fnmatch.h>

#include "core/SaveDisk.h"
#include "core/SaveWriter.h"
#include "engine/app/Clock.h"
#include "engine/app/Log.h"
#include "engine/files/Files.h"
#include "foundation/Localization.h"

namespace {

using FileKey = std::pair<std::string, SaveFolder>;

struct OpenFiles {
    std::map<FileKey, std::shared_ptr<SaveFile>> saveFiles;
    std::map<FileKey, std::shared_ptr<ISaveFile>> interfaceFiles;
    std::optional<Clock::Utc> lastSerializeTime;
};
PerRun<OpenFiles> open;
SaveWriter writer;

SaveFolder FolderOr(SaveS::MaybeFolder saveFolder) {
    return saveFolder.value_or(SaveS::CurrentSaveFolder);
}

enum class Found { Nothing, Damaged, Whole };

// Hands the content of a file to `take`. A damaged file is put aside, and as much of it used as makes sense.
template <class Take>
Found ReadFile(const std::string& filename, SaveFolder saveFolder, Take take) {
    std::string path = SaveS::GetPath(filename, saveFolder);
    writer.Finish();
    SaveDisk::RestoreBackup(path);
    if (!Files::Exists(path)) return Found::Nothing;
    try {
        std::string json = SaveDisk::Read(path);
        if (json.empty()) throw std::runtime_error("the file is empty");
        Reader reader(filename, Reader::Rules::Save);
        take(DataNode::Parse(json, DataNode::Repeated::KeepLast), reader);
        if (!reader.Failed()) return Found::Whole;
        SaveDisk::PutAside(path, SaveDisk::Aside::Copy);
    } catch (const std::exception& error) {
        Log::Error("{}: {}", filename, error.what());
        SaveDisk::PutAside(path, SaveDisk::Aside::Original);
    }
    return Found::Damaged;
}

// For the next start to show.
void TellOfDamage() {
    SaveS::SetKey("ShowErrorMessage", Localization::FromKey("save file damaged"), SaveFolder::Default);
}

// Keeps a file that was read, or begun anew, in memory.
template <class File>
void KeepOpen(std::map<FileKey, std::shared_ptr<File>>& files, const FileKey& key, std::shared_ptr<File> file,
              Found found) {
    if (found == Found::Nothing) {
        Log::Info("File ({}: {}) doesnt exist.", EnumName(key.second), key.first);
        if (!SaveS::Settings().createFileIfDoesntExist) {
            Log::Error("Failed to deserialize {}.json. Using temporary empty file instead", key.first);
            return;
        }
    }
    files[key] = std::move(file);
    if (found == Found::Damaged) TellOfDamage();
}

}  // namespace

std::string SaveS::GetPath(const std::string& filename, MaybeFolder saveFolder) {
    return SaveFolderExtensions::Path(FolderOr(saveFolder)) + "/" + filename +
           (filename.ends_with(".json") ? "" : ".json");
}

std::shared_ptr<SaveFile> SaveS::GetSaveFile(const std::string& filename, MaybeFolder saveFolder) {
    FileKey key(filename, FolderOr(saveFolder));
    if (auto known = open->saveFiles.find(key); known != open->saveFiles.end()) return known->second;
    auto file = std::make_shared<SaveFile>();
    Found found = ReadFile(filename, key.second, [&](const DataNode& content, Reader& reader) {
        TypeOf<decltype(file->data)>().Read(content, &file->data, reader);
    });
    KeepOpen(open->saveFiles, key, file, found);
    return file;
}

std::shared_ptr<ISaveFile> SaveS::GetRecordFile(const std::string& filename, MaybeFolder saveFolder,
                                                const RecordInfo& info) {
    FileKey key(filename, FolderOr(saveFolder));
    if (auto known = open->interfaceFiles.find(key); known != open->interfaceFiles.end()) {
        if (known->second->GetRecord().Is(info)) return known->second;
        throw std::logic_error(filename + " is a " + known->second->GetRecord().name + ", not a " + info.name);
    }
    auto record = std::static_pointer_cast<ISaveFile>(info.make());
    Found found = ReadFile(filename, key.second, [&](const DataNode& content, Reader& reader) {
        if (!content.IsNone()) ReadFields(info.fields(), content, record.get(), reader);
    });
    KeepOpen(open->interfaceFiles, key, record, found);
    return record;
}

void SaveS::SetFile(std::shared_ptr<ISaveFile> content, const std::string& filename, MaybeFolder saveFolder) {
    open->interfaceFiles[{filename, FolderOr(saveFolder)}] = std::move(content);
}

void SaveS::ReadObject(const std::string& filename, MaybeFolder saveFolder, const Type& type, void* object) {
    Found found = ReadFile(filename, FolderOr(saveFolder), [&](const DataNode& content, Reader& reader) {
        if (!content.IsNone()) type.Read(content, object, reader);
    });
    if (found == Found::Damaged) TellOfDamage();
    if (found == Found::Nothing) {
        Log::Info("File ({}: {}) doesnt exist. Using empty file", saveFolder ? EnumName(*saveFolder) : "", filename);
    }
}

void SaveS::WriteObject(const std::string& filename, const DataNode& content) {
    if (blockSerialize) {
        Log::Info("Serialize blocked");
        return;
    }
    WriteFile(filename, content.ToJson(), CurrentSaveFolder);
}

std::string SaveS::ReadDataFromPath(const std::string& path) {
    return SaveDisk::Read(path);
}

bool SaveS::WriteFile(const std::string& filename, const std::string& jsonStr, SaveFolder saveFolder) {
    writer.Finish();
    return SaveDisk::Write(GetPath(filename, saveFolder), jsonStr);
}

bool SaveS::SerializeFiles(bool forceSerialize) {
    Clock::Utc now = Clock::UtcNow();
    if (!forceSerialize) {
        if (blockSerialize) return true;
        std::chrono::duration<float> least(Settings().minSecondsBetweenSerializes);
        if (open->lastSerializeTime && std::chrono::abs(now - *open->lastSerializeTime) < least) return true;
    }
    std::map<std::string, std::string> texts;
    for (const auto& [key, file] : open->saveFiles) {
        DataNode content = TypeOf<decltype(file->data)>().Write(&file->data);
        texts[GetPath(key.first, key.second)] = content.ToJson();
    }
    for (const auto& [key, record] : open->interfaceFiles) {
        DataNode content = WriteFields(record->GetRecord().fields(), record.get());
        texts[GetPath(key.first, key.second)] = content.ToJson();
    }
    open->lastSerializeTime = now;
    Log::Info("{} SaveFiles ja {} ISaveFiles serialized!", open->saveFiles.size(), open->interfaceFiles.size());
    if (forceSerialize) return writer.WriteNow(std::move(texts));
    writer.Write(std::move(texts));
    return true;
}

bool SaveS::FinishWriting() {
    return writer.Finish();
}

void SaveS::ResetCachedFiles(MaybeFolder saveFolder) {
    writer.Finish();
    auto concerns = [&](const auto& file) { return !saveFolder || file.first.second == *saveFolder; };
    std::erase_if(open->saveFiles, concerns);
    std::erase_if(open->interfaceFiles, concerns);
}

bool SaveS::FileExists(const std::string& filename, MaybeFolder saveFolder, bool checkBackup) {
    writer.Finish();
    std::string path = GetPath(filename, FolderOr(saveFolder));
    if (Files::Exists(path)) return true;
    return checkBackup && (Files::Exists(SaveDisk::GetNewPath(path)) || Files::Exists(SaveDisk::GetOldPath(path)));
}

void SaveS::DeleteJsonFile(const std::string& filename, MaybeFolder saveFolder, bool ignoreDeleteMsg) {
    writer.Finish();
    FileKey key(filename, FolderOr(saveFolder));
    std::string path = GetPath(filename, key.second);
    // Else what an interrupted writing left would bring the file back.
    SaveDisk::RestoreBackup(path);
    if (!Files::Exists(path) || !Files::Delete(path)) return;
    open->saveFiles.erase(key);
    open->interfaceFiles.erase(key);
    if (!ignoreDeleteMsg) Log::Info("File {}.json deleted", filename);
}

void SaveS::DeleteAllFiles(MaybeFolder saveFolder, const std::string& searchPattern) {
    DeleteAllFilesFromDirectory(SaveFolderExtensions::Path(saveFolder.value_or(SaveFolder::Default)), searchPattern);
}

void SaveS::DeleteAllFilesFromDirectory(const std::string& directoryPath, const std::string& searchPattern) {
    writer.Finish();
    if (!Files::IsFolder(directoryPath)) {
        Log::Info("Tried to delete files from a directory {} that doesn't exist", directoryPath);
        return;
    }
    for (const std::string& name : Files::List(directoryPath)) {
        std::string path = directoryPath + "/" + name;
        if (Files::IsFolder(path))
            DeleteAllFilesFromDirectory(path, searchPattern);
        else if (fnmatch(searchPattern.c_str(), name.c_str(), 0) == 0)
            Files::Delete(path);
    }
}

bool SaveS::CopyToDir(const std::string& sourcePath, const std::string& targetPath) {
    writer.Finish();
    if (Files::IsFolder(sourcePath)) return Files::Copy(sourcePath, targetPath);
    Log::Error("CopyToDir source directory not found: {}", sourcePath);
    return false;
}

void SaveS::SetKey(const std::string& key, SaveValue value, MaybeFolder saveFolder, const std::string& targetFile) {
    GetSaveFile(targetFile, saveFolder)->AddData(key, std::move(value));
}
void SaveS::SetFloatArray(const std::string& key, const std::vector<float>& values, MaybeFolder saveFolder,
                          const std::string& targetFile) {
    GetSaveFile(targetFile, saveFolder)->SetFloatArray(key, values);
}
void SaveS::DeleteKey(const std::string& key, MaybeFolder saveFolder, const std::string& targetFile) {
    GetSaveFile(targetFile, saveFolder)->DeleteKey(key);
}
bool SaveS::HasKey(const std::string& key, MaybeFolder saveFolder, const std::string& targetFile) {
    return GetSaveFile(targetFile, saveFolder)->HasKey(key);
}
std::string SaveS::GetString(const std::string& key, const std::string& defVal, MaybeFolder saveFolder,
                             const std::string& targetFile) {
    return GetSaveFile(targetFile, saveFolder)->GetString(key, defVal);
}
int SaveS::GetInt(const std::string& key, int defVal, MaybeFolder saveFolder, const std::string& targetFile) {
    return GetSaveFile(targetFile, saveFolder)->GetInt(key, defVal);
}
double SaveS::GetDouble(const std::string& key, double defVal, MaybeFolder saveFolder, const std::string& targetFile) {
    return GetSaveFile(targetFile, saveFolder)->GetDouble(key, defVal);
}
BigDouble SaveS::GetBigDouble(const std::string& key, double defVal, MaybeFolder saveFolder,
                              const std::string& targetFile) {
    return GetSaveFile(targetFile, saveFolder)->GetBigDouble(key, defVal);
}
std::vector<std::string> SaveS::GetStringArray(const std::string& key, MaybeFolder saveFolder,
                                               const std::string& targetFile) {
    return GetSaveFile(targetFile, saveFolder)->GetStringArray(key);
}
std::vector<int> SaveS::GetIntArray(const std::string& key, MaybeFolder saveFolder, const std::string& targetFile) {
    return GetSaveFile(targetFile, saveFolder)->GetIntArray(key);
}
std::vector<int> SaveS::GetIntArray(const std::string& key, int defSize, int defVal, MaybeFolder saveFolder,
                                    const std::string& targetFile) {
    return GetSaveFile(targetFile, saveFolder)->GetIntArray(key, defSize, defVal);
}
std::vector<float> SaveS::GetFloatArray(const std::string& key, MaybeFolder saveFolder, const std::string& targetFile) {
    return GetSaveFile(targetFile, saveFolder)->GetFloatArray(key);
}
std::shared_ptr<std::map<std::string, DataNode>> SaveS::GetFullDictionary(MaybeFolder saveFolder,
                                                                          const std::string& targetFile) {
    auto file = GetSaveFile(targetFile, saveFolder);
    return {file, &file->data};
}
