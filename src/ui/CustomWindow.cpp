#include "ui/CustomWindow.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/WindowType.h"
#include "engine/data/Define.h"
#include "ui/IkkunaLiike.h"
#include "ui/UIControl.h"

DEFINE_COMPONENT(CustomWindow)

void CustomWindow::Init() {
    windowStateAtStart = DataControl::PC().windowState;
}

void CustomWindow::RemoveWindow() {
    if (removed) return;
    // The window that was opened over this one takes over what lies beneath.
    std::vector<Ref<CustomWindow>> windows = UIControl::Instance()->GetInstantiatedCustomWindows();
    auto above = std::find(windows.begin(), windows.end(), this);
    if (above != windows.end()) ++above;
    PeliControl& pc = DataControl::PC();
    if (above != windows.end()) {
        (*above)->windowStateAtStart = windowStateAtStart;
    } else if (pc.windowState == WindowType::customWindow && windowStateAtStart != WindowType::customWindow) {
        pc.ChangeWindowState(windowStateAtStart);
    }
    removed = true;
    IkkunaLiike::PoistaJaTuhoa(Object());
    OnRemoved();
}
