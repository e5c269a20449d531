#include "foundation/time/Countdown.h"

#include <cmath>
#include <string>
#include <utility>

#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/numbers/Numbers.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Texts.h"
#include "foundation/time/Timer.h"

DEFINE_COMPONENT(Countdown)

namespace {

std::string FormatMinutes(double seconds) {
    const auto whole = static_cast<std::int64_t>(seconds);
    return fmt::format("{}:{:02}", whole / 60, whole % 60);
}

}  // namespace

void Countdown::Follow(const std::shared_ptr<Timer>& timer, double newWhole) {
    if (!timer) return Say("");
    Follow([timer] { return timer->TimeLeft(); }, newWhole);
}

void Countdown::Follow(std::function<double()> newSecondsLeft, double newWhole) {
    secondsLeft = std::move(newSecondsLeft);
    whole = newWhole;
    written = std::ceil(secondsLeft());
    Write();
}

void Countdown::Say(std::string_view text) {
    secondsLeft = {};
    Get<Text>()->SetText(text);
}

void Countdown::OnLateUpdate() {
    if (!secondsLeft) return;
    const double left = std::ceil(secondsLeft());
    if (left == written) return;
    written = left;
    Write();
    if (left <= 0) OnOver();
}

void Countdown::Write() {
    // Without its idle seconds, the text would jump once a minute.
    const bool isBrief = format == CountdownFormat::brief || written >= 3600;
    const std::string time = format == CountdownFormat::digital   ? FormatTimeDigital(written)
                             : format == CountdownFormat::minutes ? FormatMinutes(written)
                                                                  : FormatTime(written, isBrief);
    Get<Text>()->SetText(sentence.key.empty() ? time : ReplaceWith(sentence, time));
    if (bar && whole > 0) bar->SetFill(Clamp01(static_cast<float>(written / whole)));
}
