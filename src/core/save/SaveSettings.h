#pragma once

#include "engine/data/Fields.h"

// How saves are kept: assets/data/SaveSystem/SaveSettings.json.
struct SaveSettings {
    static constexpr const char* DEFAULT_FILE = "DefFile";
    // Any thread may ask.
    static const SaveSettings& Instance();

    // Files are encoded and carry a checksum, which keeps players from changing them by accident.
    bool obfuscateSaveFilesInBuild = true;
    bool UseObfuscation() const { return obfuscateSaveFilesInBuild; }
    // What is missing starts empty and is saved later. Without this, a new player's progress would be lost.
    bool createFileIfDoesntExist = false;
    // Of several saves asked for within this time only the first is made, unless forced.
    float minSecondsBetweenSerializes = 0.2f;
    FIELDS(obfuscateSaveFilesInBuild, createFileIfDoesntExist, minSecondsBetweenSerializes)
};
