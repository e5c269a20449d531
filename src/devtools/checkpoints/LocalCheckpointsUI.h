#pragma once

#include <string>

#include "engine/objects/Component.h"

class CheckpointList;
class TextField;

// The checkpoints on this device, below a field that names the next one.
class LocalCheckpointsUI : public Component {
public:
    void OnStart() override { Refresh(); }

    void CreateCheckpoint(const std::string& name);
    static void LoadCheckpoint(const std::string& name);
    void DeleteCheckpoint(const std::string& name);

private:
    void OnCreateCheckpointPressed();
    void Refresh();

    Ref<TextField> nameInput;
    Ref<CheckpointList> list;
    FIELDS(nameInput, list)
    METHODS(CreateCheckpoint, LoadCheckpoint, DeleteCheckpoint, OnCreateCheckpointPressed)
    COMPONENT(LocalCheckpointsUI, Component)
};
