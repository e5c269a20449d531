#pragma once

#include <string>

#include "devtools/checkpoints/Checkpoint.h"
#include "engine/objects/Component.h"
#include "engine/objects/PerRun.h"
#include "engine/routines/Routine.h"
#include "engine/routines/Task.h"

class CheatConsoleInputField;
class CheatConsolePage;
class CheatConsoleUI;
class CheckpointList;

// The console's page for copies of saves: those on this device, and those that developers share in a file store.
class CheatConsoleCheckpoints : public Component {
public:
    void AddPage(CheatConsoleUI& ui);

    // Whether a checkpoint goes on as if no time had passed since.
    static bool DisablePassTimeWhenLoadingCheckpoint();
    static void SetDisablePassTimeWhenLoadingCheckpoint(bool disable);

    // Goes on with the save in that folder; tells why if that can't be.
    static Task<> Load(std::string folder);

    // -- in the file store, in the folder that is chosen --
    void UploadCheckpoint(const std::string& name) { StartRoutine(Upload(name)); }
    void RefreshRemote() { StartRoutine(FetchRemote()); }

private:
    void AddSharedOnes(CheatConsolePage& page);
    void ShowRemote();
    Routine<> FetchRemote();
    Routine<> Upload(std::string name);
    Routine<> Download(std::string path);
    Routine<> DeleteRemote(std::string path);
    static std::string SelectedFolder();
    // The same as the store knows it.
    static std::string UploadPath();

    Ref<CheckpointList> remoteList;
    Ref<CheatConsoleInputField> uploadName;
    std::vector<Checkpoint> remote;  // as the store has them
    bool uploadsFolder = false;      // of files, instead of an archive
    int listsAsked = 0;
    static inline PerRun<CheckpointSortOption> selectedSort{CheckpointSortOption::Default};
    METHODS(UploadCheckpoint, RefreshRemote)
    COMPONENT(CheatConsoleCheckpoints, Component)
};
