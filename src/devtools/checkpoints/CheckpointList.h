#pragma once

#include <functional>
#include <string>
#include <vector>

#include "devtools/checkpoints/Checkpoint.h"
#include "engine/data/Template.h"
#include "engine/objects/Component.h"
#include "engine/routines/Routine.h"

class Button;
class Text;

// One of them, with what can be done with it.
class CheckpointRow : public Component {
public:
    using Action = std::function<void(const Checkpoint&)>;
    void Init(const Checkpoint& newCheckpoint, Action newOnLoad, Action newOnDelete);

private:
    void OnLoad() { onLoad(checkpoint); }
    Routine<> OnInfo();
    Routine<> OnDelete();

    Ref<Text> saveNameText, infoText;
    Ref<Button> infoButton;
    FIELDS(saveNameText, infoText, infoButton)

    Checkpoint checkpoint;
    Action onLoad, onDelete;
    METHODS(OnLoad, OnInfo, OnDelete)
    COMPONENT(CheckpointRow, Component)
};

// Copies of saves, on this device or in the file store.
class CheckpointList : public Component {
public:
    void Show(const std::vector<Checkpoint>& checkpoints, CheckpointRow::Action onLoad,
              CheckpointRow::Action onDelete) const;

private:
    Template<CheckpointRow> row{"devtools/CheckpointRow"};
    COMPONENT(CheckpointList, Component)
};
