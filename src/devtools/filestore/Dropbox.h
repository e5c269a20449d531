#pragma once

#include <string>
#include <vector>

#include "devtools/checkpoints/Checkpoint.h"
#include "engine/data/DataNode.h"
#include "engine/routines/Task.h"

// The file store in which developers share saves. Its addresses and secrets stand in the settings of those who may use
// it; for all others it isn't there.
//
// What goes wrong makes a task fail, with the reason.
namespace Dropbox {

bool IsAvailable();

// Packs a save folder and puts it there under that name, with its facts. Whoever gets it sees the player's mine, and
// can't act as him. Saves wait only while the folder is copied.
Task<> UploadFolderAsZip(std::string localFolder, std::string remotePath, CheckpointMetadata metadata);
// The same as a folder of files, without those of an event. As long as it isn't all there, nobody can take it for a
// save.
Task<> UploadFolder(std::string localFolder, std::string remoteFolder, CheckpointMetadata metadata);
Task<> DownloadFile(std::string remotePath, std::string localPath);
// Unpacks the store's archive of a folder, in which the folder itself lies.
Task<> DownloadFolder(std::string remoteFolder, std::string localFolder);
// Puts a folder from there in the place of one that is here, whole or not at all.
Task<> Replace(std::string remoteFolder, std::string localFolder);
// Or a file.
Task<> DeleteFolder(std::string remotePath);
// What lies in a folder there, in the store's order.
Task<std::vector<Checkpoint>> GetNamesAndMetadataInFolder(std::string remoteFolder);

// -- what the store knows of one file --

// Empty if that is nothing.
Task<CheckpointMetadata> GetProperties(std::string remotePath);
// In the place of what it knew; without `overwrite` only where it knew nothing.
Task<> SetProperties(std::string remotePath, CheckpointMetadata metadata, bool overwrite);
// Adds or changes single facts, and takes others away.
Task<> UpdateProperties(std::string remotePath, CheckpointMetadata changes, std::vector<std::string> keysToRemove);
Task<> RemoveProperties(std::string remotePath);

// -- how it knows that: each template has fields, and an ID, which the settings name --

struct PropertyField {
    std::string name, description;
    DataNode ToJson() const;
};
// Holds the facts of a checkpoint.
constexpr const char* METADATA_JSON_FIELD = "metadata_json";

// Gives the new one's ID.
Task<std::string> CreatePropertyTemplate(std::string name, std::string description, std::vector<PropertyField> fields);
Task<std::vector<std::string>> GetPropertyTemplateIds();
// Its name, description and fields.
Task<DataNode> GetPropertyTemplateById(std::string id);
// All that was written by it goes, too.
Task<> RemovePropertyTemplate(std::string id);

// A folder for what is on its way. It is empty at first, whatever a killed game has left there, and gone afterwards.
class Workplace {
public:
    explicit Workplace(const std::string& name);
    ~Workplace();
    Workplace(const Workplace&) = delete;

    const std::string path;
};

}  // namespace Dropbox
