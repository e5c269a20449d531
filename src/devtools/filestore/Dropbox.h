#pragma once

#include <string>
#include <vector>

#include "devtools/checkpoints/Checkpoint.h"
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
Task<> DownloadFile(std::string remotePath, std::string localPath);
Task<> DeleteFolder(std::string remotePath);
// What lies in a folder there, in the store's order.
Task<std::vector<Checkpoint>> GetNamesAndMetadataInFolder(std::string remoteFolder);

// A folder for what is on its way. It is empty at first, whatever a killed game has left there, and gone afterwards.
class Workplace {
public:
    explicit Workplace(const std::string& name);
    ~Workplace();
    Workplace(const Workplace&) = delete;

    const std::string path;
};

}  // namespace Dropbox
