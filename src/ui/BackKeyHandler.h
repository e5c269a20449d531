#pragma once

// A component on a window, or on the page of it that is shown, that does something else with the phone's back key than
// to close the window: a page in it closes first, for example.
class BackKeyHandler {
public:
    virtual void OnBackPainettu() = 0;

protected:
    ~BackKeyHandler() = default;
};
