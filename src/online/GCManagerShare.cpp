// Where the player tells others of the game.

#include "engine/app/App.h"
#include "foundation/texts/Localization.h"
#include "online/GCManager.h"
#include "online/social/CloudDB.h"
#include "platform/Device.h"
#include "ui/ModalWindow.h"

// A desktop has no sheet of those that he could share something with, so he takes the link there himself.
void GCManager::OpenShareSheet() {
    if (HasStorePage()) CopyShareLink();
}

// The page gets to know who has sent his friend there.
void GCManager::CopyShareLink() {
    const std::string page = App::Setting("store");
    const char* join = page.find('?') == page.npos ? "?" : "&";
    Device::CopyToClipboard(page + join + "referrer=" + CloudDB::FriendCode());
    ModalWindow::Show(Localization::FromKey("link copied to clipboard"));
}

bool GCManager::HasStorePage() {
    return Device::IsPage(App::Setting("store"));
}

void GCManager::OpenStorePage() {
    if (HasStorePage()) Device::OpenUrl(App::Setting("store"));
}

void GCManager::StoreReviewRequest() {
    const auto openPage = [] { OpenStorePage(); };
    const auto thank = [] { ModalWindow::Show(Localization::FromKey("rating ask not enjoying")); };
    ModalWindow::ShowYesNo(Localization::FromKey("rating ask enjoying"), Localization::FromKey("rating ask intro"), {},
                           Template<GameObject>("windows/StarCart"), {Ref<Entity>(ModalWindow::Instance()), openPage},
                           {Ref<Entity>(ModalWindow::Instance()), thank});
}
