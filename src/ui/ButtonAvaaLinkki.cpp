#include "ui/ButtonAvaaLinkki.h"

#include "engine/app/App.h"
#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "platform/Device.h"

DEFINE_COMPONENT(ButtonAvaaLinkki)

void ButtonAvaaLinkki::OnCreate() {
    Object().SetActive(HasPage());
    const std::string& address = App::Setting(url);
    if (!HasPage() && !address.empty()) Log::Warning("{}: {} isn't the address of a page", url, address);
}

bool ButtonAvaaLinkki::HasPage() const {
    return Device::IsPage(App::Setting(url));
}

void ButtonAvaaLinkki::Avaa() const {
    Device::OpenUrl(App::Setting(url));
}
