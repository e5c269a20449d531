#include "foundation/time/Ntp.h"

#include <fmt/ranges.h>

#include "engine/app/Log.h"
#include "engine/net/Udp.h"

namespace {

constexpr std::size_t messageSize = 48;
constexpr char question = 0x23;  // a client that speaks version 4

template <class... Args>
[[noreturn]] void Refuse(fmt::format_string<Args...> reason, Args&&... args) {
    throw std::runtime_error(fmt::format(reason, std::forward<Args>(args)...));
}

std::uint64_t NumberAt(std::string_view data, std::size_t place) {
    std::uint64_t number = 0;
    for (char byte : data.substr(place, 4)) number = number << 8 | static_cast<unsigned char>(byte);
    return number;
}

}  // namespace

DateTime Ntp::ParseResponse(std::string_view data) {
    if (data.size() < messageSize) Refuse("NTP reply of only {} bytes.", data.size());
    int first = static_cast<unsigned char>(data[0]), version = first >> 3 & 7, mode = first & 7;
    if (first >> 6 == 3) Refuse("NTP server not synchronised (LI=3).");
    if (version <= 2) Refuse("Unsupported NTP version {}.", version);
    if (mode != 4) Refuse("Unexpected NTP mode {}; expected 4 (server).", mode);
    // How many servers lie between this one and an exact clock.
    int stratum = static_cast<unsigned char>(data[1]);
    if (stratum == 0) Refuse("Kiss-o'-Death packet (stratum 0).");
    if (stratum >= 16) Refuse("Server unsynchronised (stratum {}).", stratum);

    std::uint64_t seconds = NumberAt(data, 40), fraction = NumberAt(data, 44);
    if (seconds == 0 && fraction == 0) Refuse("Transmit Timestamp is zero; server clock not set.");
    // The count begins anew in 2036.
    constexpr std::uint64_t NtpToUnixDelta = 2'208'988'800, era = std::uint64_t(1) << 32;
    if (seconds < era / 2) {
        seconds += era;
    } else if (seconds < NtpToUnixDelta) {
        Refuse("Timestamp predates Unix epoch.");
    }
    std::uint64_t ticks = fraction * DateTime::ticksPerSecond >> 32;
    return DateTime(1900, 1, 1) + double(seconds) + double(ticks) / DateTime::ticksPerSecond;
}

Task<DateTime> Ntp::NetworkTimeAsync(std::string ntpServer, int timeoutMs, CancelToken cancel) {
    std::size_t colon = ntpServer.find(':');
    int ownPort = colon == ntpServer.npos ? NtpPort : std::atoi(ntpServer.c_str() + colon + 1);
    std::string message(messageSize, '\0');
    message[0] = question;
    Task<std::string> answer = Udp::Ask(ntpServer.substr(0, colon), ownPort, message, timeoutMs / 1000.0, cancel);
    co_return ParseResponse(co_await answer);
}

Task<std::optional<DateTime>> Ntp::NetworkTimeWithRedundancy(int timeoutMs, std::vector<std::string> timeServers,
                                                             CancelToken cancel) {
    CancelSource asking(cancel);
    std::vector<Task<DateTime>> queries;
    for (const std::string& server : timeServers) {
        queries.push_back(NetworkTimeAsync(server, timeoutMs, asking.Token()));
    }
    auto isGood = [](const Task<DateTime>& query) { return query.IsDone() && !query.Failed(); };
    auto isDone = [](const Task<DateTime>& query) { return query.IsDone(); };
    co_await Until([&] { return std::ranges::any_of(queries, isGood) || std::ranges::all_of(queries, isDone); });
    asking.Cancel();

    auto first = std::ranges::find_if(queries, isGood);
    if (first != queries.end()) co_return first->Result();
    if (cancel.IsCancelled()) throw std::runtime_error("cancelled");
    Log::Error("NTP failed — servers: [{}]. Timeout: {}ms", fmt::join(timeServers, ", "), timeoutMs);
    co_return std::nullopt;
}
