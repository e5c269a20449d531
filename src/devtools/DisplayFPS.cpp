#include "devtools/DisplayFPS.h"

#include <algorithm>
#include <numeric>

#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "engine/ui/Text.h"

DEFINE_COMPONENT(DisplayFPS)

void DisplayFPS::OnUpdate() {
    const float now = std::max(Time::RealDelta(), 0.0001f);
    frameTimes.at(frameIndex++ % frameTimes.size()) = now;
    const int seen = std::min(frameIndex, static_cast<int>(frameTimes.size()));
    const float average = std::accumulate(frameTimes.begin(), frameTimes.end(), 0.0f) / static_cast<float>(seen);
    teksti->SetText(fmt::format("{:.0f} avg fps\n{:.0f} current fps\n{:.1f} ms avg frame\n{} frames in avg",
                                1 / average, 1 / now, average * 1000, frameTimes.size()));
}
