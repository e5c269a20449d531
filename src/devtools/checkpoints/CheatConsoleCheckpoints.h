#pragma once

#include <string>

#include "devtools/checkpoints/Checkpoint.h"
#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"

class CheckpointList;
class CheatConsoleUI;

// The console's page for copies of saves: those on this device, and those that developers share in a file store.
class CheatConsoleCheckpoints : public Component {
public:
    void AddPage(CheatConsoleUI& ui);

    // Whether a checkpoint goes on as if no time had passed since.
    static bool DisablePassTimeWhenLoadingCheckpoint();
    static void SetDisablePassTimeWhenLoadingCheckpoint(bool disable);

    // -- on this device --
    void CreateCheckpoint(const std::string& name);
    void LoadCheckpoint(const std::string& name);
    void DeleteCheckpoint(const std::string& name);

    // -- in the file store, in the folder that is chosen --
    void UploadCheckpoint(const std::string& name) { StartRoutine(Upload(name)); }
    void RefreshRemote() { StartRoutine(FetchRemote()); }

private:
    void ShowLocal();
    void ShowRemote();
    Routine<> FetchRemote();
    Routine<> Upload(std::string name);
    Routine<> Download(std::string path);
    Routine<> DeleteRemote(std::string path);
    Routine<> Load(std::string folder);
    static std::string RemoteFolder();

    Ref<CheckpointList> localList, remoteList;
    std::vector<Checkpoint> remote;  // as the store has them
    std::string remoteFolder;        // where they lie
    CheckpointSortOption selectedSort = CheckpointSortOption::Default;
    METHODS(CreateCheckpoint, LoadCheckpoint, DeleteCheckpoint, UploadCheckpoint, RefreshRemote)
    COMPONENT(CheatConsoleCheckpoints, Component)
};
