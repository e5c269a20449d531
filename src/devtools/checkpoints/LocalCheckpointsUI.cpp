#include "devtools/checkpoints/LocalCheckpointsUI.h"

#include "devtools/Try.h"
#include "devtools/checkpoints/CheatConsoleCheckpoints.h"
#include "devtools/checkpoints/CheckpointList.h"
#include "devtools/checkpoints/LocalCheckpoints.h"
#include "engine/data/Define.h"
#include "engine/ui/TextField.h"

DEFINE_COMPONENT(LocalCheckpointsUI)

void LocalCheckpointsUI::Refresh() {
    list->Show(
        LocalCheckpoints::All(), [](const Checkpoint& one) { LoadCheckpoint(one.name); },
        [this](const Checkpoint& one) { DeleteCheckpoint(one.name); });
    nameInput->SetTextSilently(LocalCheckpoints::UnusedName());
}

void LocalCheckpointsUI::OnCreateCheckpointPressed() {
    if (!nameInput->GetText().empty()) CreateCheckpoint(nameInput->GetText());
}

void LocalCheckpointsUI::CreateCheckpoint(const std::string& name) {
    if (Try([&] { LocalCheckpoints::Create(name); })) Refresh();
}

void LocalCheckpointsUI::LoadCheckpoint(const std::string& name) {
    (void)CheatConsoleCheckpoints::Load(LocalCheckpoints::CheckpointPath() + "/" + name);
}

void LocalCheckpointsUI::DeleteCheckpoint(const std::string& name) {
    if (Try([&] { LocalCheckpoints::Delete(name); })) Refresh();
}
