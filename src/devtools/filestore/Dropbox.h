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

// Packs a folder and puts it there under that name, with its facts. Only the packing reads the folder.
Task<> UploadFolderAsZip(std::string localFolder, std::string remotePath, CheckpointMetadata metadata);
Task<> DownloadFile(std::string remotePath, std::string localPath);
Task<> Delete(std::string remotePath);
// What lies in a folder there, with the facts of each.
Task<std::vector<Checkpoint>> List(std::string remoteFolder);

}  // namespace Dropbox
