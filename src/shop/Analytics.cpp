#include "shop/Analytics.h"

#include "foundation/Unbuilt.h"

void Analytics::Init() {
    UNBUILT;
}

void Analytics::Log(const std::string& message, ::Log::Level severity) {
    UNBUILT;
    ::Log::Write(severity, message);
}

void Analytics::DesignEvent(const std::string&, float) {
    UNBUILT;
}
