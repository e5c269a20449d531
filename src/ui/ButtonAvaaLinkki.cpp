#include "ui/ButtonAvaaLinkki.h"

#include "engine/app/App.h"
#include "engine/data/Define.h"
#include "platform/Device.h"

DEFINE_COMPONENT(ButtonAvaaLinkki)

void ButtonAvaaLinkki::OnCreate() {
    Object().SetActive(HasPage());
}

bool ButtonAvaaLinkki::HasPage() const {
    return !App::Setting(url).empty();
}

void ButtonAvaaLinkki::Avaa() const {
    Device::OpenUrl(App::Setting(url));
}
