#pragma once

#include "ui/CustomWindow.h"

// Before the car game: the company car and its record, and the ways to a start.
class AutopeliCustomIkkuna : public CustomWindow {
    COMPONENT(AutopeliCustomIkkuna, CustomWindow)
};
