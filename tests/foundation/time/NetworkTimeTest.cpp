#include "foundation/time/NetworkTime.h"

#include <semaphore>

#include "engine/app/Clock.h"
#include "engine/app/Log.h"
#include "foundation/time/Ntp.h"
#include "platform/Device.h"
#include "tests/ExpectError.h"
#include "tests/engine/net/LocalServer.h"

using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Optional;
using testing::StartsWith;

namespace {

const DateTime serverTime(2030, 5, 6, 12);
constexpr std::uint32_t atServerTime = 4113288000;

// What a time server sends, with its time in seconds since 1900.
std::string Reply(std::uint32_t seconds = atServerTime, std::uint32_t fraction = 0, int first = 0x24, int stratum = 2) {
    std::string reply(48, '\0');
    reply[0] = static_cast<char>(first);
    reply[1] = static_cast<char>(stratum);
    for (int i = 0; i < 4; ++i) {
        reply[40 + i] = static_cast<char>(seconds >> (24 - 8 * i));
        reply[44 + i] = static_cast<char>(fraction >> (24 - 8 * i));
    }
    return reply;
}

template <class T>
const auto& Wait(const Task<T>& task) {
    RunUntil([&] { return task.IsDone(); });
    return task.Result();
}

TEST(Ntp, ReadsTheTimeToTheTick) {
    EXPECT_EQ(Ntp::ParseResponse(Reply(3913056000, 1u << 31)).ToIso(), "2024-01-01T00:00:00.5Z");
    EXPECT_EQ(Ntp::ParseResponse(Reply(3913056000, ~0u)).ToIso(), "2024-01-01T00:00:00.9999999Z");
    EXPECT_EQ(Ntp::ParseResponse(Reply(2208988800)).ToIso(), "1970-01-01T00:00:00Z");
    EXPECT_EQ(Ntp::ParseResponse(Reply(1)).ToIso(), "2036-02-07T06:28:17Z");
    EXPECT_EQ(Ntp::ParseResponse(Reply(atServerTime, 0, 0x24, 15)), serverTime);
}

TEST(Ntp, RefusesWhatIsNotToBeTrusted) {
    const std::pair<std::string, const char*> cases[] = {
        {Reply(atServerTime, 0, 0xE4), "NTP server not synchronised (LI=3)."},
        {Reply(atServerTime, 0, 0x14), "Unsupported NTP version 2."},
        {Reply(atServerTime, 0, 0x23), "Unexpected NTP mode 3; expected 4 (server)."},
        {Reply(atServerTime, 0, 0x24, 0), "Kiss-o'-Death packet (stratum 0)."},
        {Reply(atServerTime, 0, 0x24, 16), "Server unsynchronised (stratum 16)."},
        {Reply(0), "Transmit Timestamp is zero; server clock not set."},
        {Reply(2208988799), "Timestamp predates Unix epoch."},
        {Reply().substr(0, 47), "NTP reply of only 47 bytes."},
        {"", "NTP reply of only 0 bytes."},
    };
    for (const auto& [reply, reason] : cases) {
        EXPECT_THAT([&] { Ntp::ParseResponse(reply); },
                    testing::ThrowsMessage<std::runtime_error>(testing::StrEq(reason)));
    }
}

// Time servers and a web site of the test's own, and a clock that moves only when told to.
class NetworkTimeTest : public testing::Test {
protected:
    NetworkTimeTest() {
        ++appRun;
        Clock::Hold(std::chrono::sys_days(std::chrono::year(2029) / 1 / 1));
        Device::PretendOnline(true);
        Ntp::defaultTimeServers = std::vector{Name(timeServer)};
        NetworkTime::FALLBACK_URL = website.Url("");
    }
    ~NetworkTimeTest() override {
        World::Clear();
        Device::PretendOnline({});
        Clock::LetGo();
    }

    static std::string Name(const LocalServer& server) { return "127.0.0.1:" + std::to_string(server.Port()); }

    // The answer comes between two frames, when the clock has moved on by so much.
    bool SyncTaking(std::chrono::seconds time) {
        reply = [this] {
            asked.release();
            waited.acquire();
            return Reply();
        };
        onAnswered = [this] { answered.release(); };
        Task<bool> sync = NetworkTime::Sync();
        RunUntil([&] { return asked.try_acquire(); });
        Clock::Advance(time);
        waited.release();
        answered.try_acquire_for(10s);
        return Wait(sync);
    }

    std::binary_semaphore asked{0}, waited{0}, answered{0};
    std::function<std::string()> reply = [] { return Reply(); };
    std::function<void()> onAnswered = [] {};
    std::string page = "HTTP/1.1 200 OK\r\nDate: Mon, 06 May 2030 12:00:00 GMT\r\n\r\n";
    LocalServer timeServer{SOCK_DGRAM, [this](const std::string& asked, const LocalServer::Send& send) {
                               EXPECT_EQ(asked, "\x23" + std::string(47, '\0'));
                               send(reply());
                               onAnswered();
                           }};
    LocalServer website{SOCK_STREAM, [this](const std::string& asked, const LocalServer::Send& send) {
                            EXPECT_THAT(asked, StartsWith("HEAD "));
                            send(std::string(page));  // the test may change it as soon as it has the answer
                        }};
};

TEST_F(NetworkTimeTest, TakesTheFirstGoodAnswerOfSeveralServers) {
    auto server = [](std::string answer) {
        return std::make_unique<LocalServer>(SOCK_DGRAM, [=](const std::string&, const LocalServer::Send& send) {
            if (!answer.empty()) send(answer);
        });
    };
    auto silent = server(""), brief = server("\x24"), echo = server(Reply(atServerTime, 0, 0x23)),
         good = server(Reply());
    std::binary_semaphore isOver(0);
    LocalServer late(SOCK_DGRAM, [&](const std::string&, const LocalServer::Send& send) {
        isOver.acquire();
        send(Reply(atServerTime + 9));
    });
    std::vector<std::string> names{Name(*silent), Name(*brief), Name(*echo), "no-such-host.invalid"}, bad = names;
    names.insert(names.end(), {Name(late), Name(*good)});

    EXPECT_THAT(Wait(Ntp::NetworkTimeWithRedundancy(5000, names)), Optional(serverTime));
    isOver.release();

    ExpectError("NTP failed — servers: [" + bad[0] + ", " + bad[1]);
    auto failing = Ntp::NetworkTimeWithRedundancy(5000, bad);
    Clock::Advance(4s);
    World::Update(0.01);
    EXPECT_FALSE(failing.IsDone());
    Clock::Advance(1s);
    EXPECT_EQ(Wait(failing), std::nullopt);
    ExpectError("NTP failed — servers: []. Timeout: 5000ms");
    EXPECT_EQ(Wait(Ntp::NetworkTimeWithRedundancy(5000, {})), std::nullopt);

    CancelSource source;
    auto cancelled = Ntp::NetworkTimeWithRedundancy(5000, {Name(*silent)}, source.Token());
    source.Cancel();
    RunUntil([&] { return cancelled.IsDone(); });
    EXPECT_TRUE(cancelled.Failed());
}

TEST_F(NetworkTimeTest, GoesOnByItselfWhateverThePlayerDoesToTheClock) {
    EXPECT_EQ(NetworkTime::UtcNow(), DateTime(2029, 1, 1));
    EXPECT_FALSE(NetworkTime::TimeFetched());

    // The answer counts for the middle of the two seconds that it took.
    EXPECT_TRUE(SyncTaking(2s));
    EXPECT_TRUE(NetworkTime::TimeFetched());
    EXPECT_EQ(NetworkTime::UtcNow(), serverTime + 1);
    Clock::SetUtc(std::chrono::sys_days(std::chrono::year(2040) / 1 / 1));
    Clock::Advance(1h);
    EXPECT_EQ(NetworkTime::UtcNow(), serverTime + 3601);

    // The player left the game in the middle of it.
    EXPECT_FALSE(SyncTaking(1h));
    EXPECT_EQ(NetworkTime::UtcNow(), serverTime + 7201);

    ++appRun;
    EXPECT_FALSE(NetworkTime::TimeFetched());
}

TEST_F(NetworkTimeTest, AsksTheWebSiteWhenTimeServersFail) {
    reply = [] { return "nonsense"; };
    ExpectError("NTP failed");
    EXPECT_TRUE(Wait(NetworkTime::Sync()));
    EXPECT_EQ(NetworkTime::UtcNow(), serverTime);

    const std::pair<const char*, const char*> pages[] = {
        {"HTTP/1.1 200 OK\r\n\r\n", "Missing Date header"},
        {"HTTP/1.1 200 OK\r\nDate: today\r\n\r\n", "Unreadable Date header: today"},
        {"HTTP/1.1 503 Busy\r\nDate: Mon, 06 May 2030 12:00:00 GMT\r\n\r\n", "status 503"},
    };
    for (const auto& [answer, reason] : pages) {
        page = answer;
        Task<DateTime> time = NetworkTime::GetHttpTimeAsync(5000);
        EXPECT_THAT([&] { Wait(time); }, testing::ThrowsMessage<std::runtime_error>(HasSubstr(reason)));
    }
    ExpectError("NTP failed");
    ExpectError("[NetworkTime] Sync failed");
    EXPECT_FALSE(Wait(NetworkTime::Sync()));
    EXPECT_TRUE(NetworkTime::TimeFetched());
}

TEST_F(NetworkTimeTest, TriesAgainLaterAndLater) {
    std::vector<std::string> waits;
    Log::Listen([&](Log::Level, const std::string& text) { waits.push_back(text.substr(text.rfind(' ') + 1)); });
    Device::PretendOnline(false);
    NetworkTime::Init();
    NetworkTime::Init();
    auto passes = [](std::chrono::seconds time) {
        Clock::Advance(time);
        for (int i = 0; i < 4; ++i) World::Update(0.01);
    };
    passes(0s);
    for (auto time : {1s, 1s, 4s, 8s, 16s, 32s, 64s, 120s}) passes(time);
    EXPECT_THAT(waits, ElementsAre("2s", "4s", "8s", "16s", "32s", "64s", "120s", "120s"));

    // Once it has worked, the next time is in five minutes.
    std::atomic<int> answers = 0;
    reply = [&] { return Reply(atServerTime + 1000 * ++answers); };
    Device::PretendOnline(true);
    passes(120s);
    RunUntil([] { return NetworkTime::TimeFetched(); });
    passes(299s);
    EXPECT_EQ(answers, 1);
    passes(1s);
    RunUntil([] { return NetworkTime::UtcNow() >= serverTime + 2000; });
    EXPECT_EQ(answers, 2);

    Device::PretendOnline(false);
    NetworkTime::CancelSyncLoop();
    passes(600s);
    EXPECT_EQ(waits.size(), 8u);
    EXPECT_TRUE(NetworkTime::TimeFetched());
    NetworkTime::Init();
    passes(0s);
    EXPECT_EQ(waits.back(), "2s");
    Log::Listen(nullptr);
}

}  // namespace
