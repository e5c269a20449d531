#include "ui/ButtonAvaaLinkki.h"

#include "engine/data/Define.h"
#include "platform/Device.h"

DEFINE_COMPONENT(ButtonAvaaLinkki)

void ButtonAvaaLinkki::OnClick(const PointerEvent&) {
    Device::OpenUrl(url);
}
