#include "shop/analytics/Analytics.h"

#include "core/PeliControl.h"
#include "core/SaveS.h"
#include "foundation/Unbuilt.h"

void Analytics::Init() {
    UNBUILT;
}

bool Analytics::IsBalanceABTest() {
    return !PeliControl::IsEvent && SaveS::GetString("BalanceABTest", "", SaveFolder::Default) == "B";
}

void Analytics::Log(const std::string& message, ::Log::Level severity) {
    UNBUILT;
    ::Log::Write(severity, message);
}

void Analytics::DesignEvent(const std::string&, float) {
    UNBUILT;
}

void Analytics::DiamondsSpentEvent(const std::string&, const std::string&, int, const std::string&) {
    UNBUILT;
}

void Analytics::VideomainosTilaTarjottu(const std::string&, const std::string&) {
    UNBUILT;
}

void Analytics::VideomainosTilaAvattu(const std::string&, const std::string&) {
    UNBUILT;
}

void Analytics::VideomainosTilaKatsottu(const std::string&, const std::string&) {
    UNBUILT;
}

void Analytics::AdRewardReceivedEvent(const std::string&) {
    UNBUILT;
}

std::string Analytics::GetRemoteConfigsValue(const std::string&) {
    UNBUILT;
    return "";
}
