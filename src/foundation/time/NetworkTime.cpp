#include "foundation/time/NetworkTime.h"

#include <curl/curl.h>

#include <atomic>

#include "engine/app/App.h"
#include "engine/app/Clock.h"
#include "engine/app/Log.h"
#include "engine/data/Parsing.h"
#include "engine/net/Http.h"
#include "foundation/time/Ntp.h"
#include "platform/Device.h"

namespace {

// What time it was when the steady clock stood there.
struct SyncPoint {
    DateTime ntpTime;
    std::int64_t localTimestamp;
    std::uint32_t run;
};
std::atomic<std::shared_ptr<const SyncPoint>> syncPoint;

std::function<Task<std::optional<DateTime>>()> pretended;

std::shared_ptr<const SyncPoint> CurrentSyncPoint() {
    std::shared_ptr<const SyncPoint> point = syncPoint;
    return point && point->run == appRun ? point : nullptr;
}

PerRun<bool> wasAskedInVain;

PerRun<std::shared_ptr<CancelSource>> syncLoop;

Task<std::optional<DateTime>> TryGetTime(int timeoutMs, int fallbackTimeoutMs, CancelToken cancel) {
    if (pretended) {
        Task<std::optional<DateTime>> told = pretended();
        co_return co_await told;
    }
    try {
        auto asked = Ntp::NetworkTimeWithRedundancy(timeoutMs, Ntp::defaultTimeServers, cancel);
        if (std::optional<DateTime> time = co_await asked) co_return time;
    } catch (const std::exception& error) {
        Log::Warning("[NetworkTime] NTP failed: {}", error.what());
    }
    try {
        Task<DateTime> asked = NetworkTime::GetHttpTimeAsync(fallbackTimeoutMs);
        co_return co_await asked;
    } catch (const std::exception& error) {
        Log::Warning("[NetworkTime] HTTP fallback failed: {}", error.what());
    }
    co_return std::nullopt;
}

// Whoever can't reach the usual ones names his own: "timeServers", with blanks between them, and "timeSite".
void ReadSettings() {
    if (const std::string& names = App::Setting("timeServers"); !names.empty()) {
        const std::vector<std::string_view> servers = Split(names, ' ');
        Ntp::defaultTimeServers = std::vector<std::string>(servers.begin(), servers.end());
    }
    if (const std::string& site = App::Setting("timeSite"); !site.empty()) NetworkTime::FALLBACK_URL = site;
}

// Ends when it is cancelled, at its next pause.
Task<> SyncLoop(CancelToken cancel) {
    constexpr int SyncIntervalMs = 300000, RetryBaseMs = 2000, RetryMaxMs = 120000, RetryBackoffMultiplier = 2;
    int retry = RetryBaseMs, failures = 0;
    while (true) {
        Task<bool> sync = NetworkTime::Sync(NetworkTime::SyncTimeoutMs, NetworkTime::SyncFallbackTimeoutMs, cancel);
        int wait = SyncIntervalMs;
        if (co_await sync) {
            retry = RetryBaseMs;
            failures = 0;
        } else {
            wait = retry;
            retry = std::min(retry * RetryBackoffMultiplier, RetryMaxMs);
            Log::Warning("[NetworkTime] Retry {} — next attempt in {}s", ++failures, wait / 1000);
        }
        Task<> pause = Delay(wait / 1000.0, cancel);
        co_await pause;
    }
}

}  // namespace

DateTime NetworkTime::UtcNow() {
    std::shared_ptr<const SyncPoint> point = CurrentSyncPoint();
    if (!point) return DateTime::UtcNow();
    return point->ntpTime + double(Clock::Ticks() - point->localTimestamp) / Clock::ticksPerSecond;
}

bool NetworkTime::TimeFetched() {
    return CurrentSyncPoint() != nullptr;
}

bool NetworkTime::IsAskedInVain() {
    return *wasAskedInVain && !TimeFetched() && Device::IsOnline();
}

void NetworkTime::Init(CancelToken cancel) {
    if (*syncLoop) return;
    ReadSettings();
    syncLoop = std::make_shared<CancelSource>(cancel);
    (void)SyncLoop((*syncLoop)->Token());
}

void NetworkTime::CancelSyncLoop() {
    if (*syncLoop) (*syncLoop)->Cancel();
    syncLoop = nullptr;
}

Task<bool> NetworkTime::Sync(int timeoutMs, int fallbackTimeoutMs, CancelToken cancel) {
    if (!Device::IsOnline()) {
        wasAskedInVain = false;  // the next network may know
        co_return false;
    }
    std::int64_t start = Clock::Ticks();
    Task<std::optional<DateTime>> asked = TryGetTime(timeoutMs, fallbackTimeoutMs, cancel);
    std::optional<DateTime> time = co_await asked;
    std::int64_t took = Clock::Ticks() - start;
    if (!time) {
        wasAskedInVain = true;
        Log::Error("[NetworkTime] Sync failed");
        co_return false;
    }
    // The player left the game meanwhile: nobody knows when in that time the answer came.
    if (took / (Clock::ticksPerSecond / 1000) > timeoutMs + fallbackTimeoutMs + 1000) co_return false;
    syncPoint = std::make_shared<const SyncPoint>(SyncPoint{*time, start + took / 2, appRun});
    co_return true;
}

void NetworkTime::PretendAnswers(std::function<Task<std::optional<DateTime>>()> answer) {
    pretended = std::move(answer);
}

Task<DateTime> NetworkTime::GetHttpTimeAsync(int timeoutMs, std::string url) {
    HttpRequest request(url);
    request.method = "HEAD";
    request.timeout = timeoutMs / 1000.0;
    Task<HttpAnswer> asked = Http::Send(request);
    HttpAnswer answer = co_await asked;
    if (answer.status == 0) throw std::runtime_error(answer.error);
    if (!answer.Ok()) throw std::runtime_error(fmt::format("{} answers with status {}", url, answer.status));
    std::string date = answer.headers["date"];
    if (date.empty()) throw std::runtime_error("Missing Date header");
    time_t seconds = curl_getdate(date.c_str(), nullptr);
    if (seconds < 0) throw std::runtime_error("Unreadable Date header: " + date);
    co_return DateTime(1970, 1, 1) + double(seconds);
}
