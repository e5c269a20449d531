#include "shop/Analytics.h"

#include "engine/app/Log.h"
#include "foundation/Unbuilt.h"

void Analytics::Log(const std::string& message) {
    UNBUILT;
    ::Log::Error("{}", message);
}
