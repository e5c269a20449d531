#pragma once

#include <gtest/gtest.h>

#include "core/save/SaveS.h"
#include "engine/files/Files.h"
#include "engine/files/Preferences.h"
#include "tests/engine/files/TempFolder.h"

// A new player with an empty save folder.
class SavesTest : public testing::Test {
protected:
    SavesTest() {
        Files::SetDataFolder(folder);
        Preferences::Reload();
        StartAgain();
    }
    // As if the app had been ended without saving.
    void StartAgain() {
        SaveS::FinishWriting();
        ++appRun;
    }
    static std::string Json(const std::string& filename, SaveFolder saveFolder = SaveFolder::Default) {
        return SaveS::ReadDataFromPath(SaveS::GetPath(filename, saveFolder));
    }

    TempFolder folder{"/dev/shm"};
};
