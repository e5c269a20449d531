#include <fmt/format.h>
#include <httplib.h>
#include <soci/soci.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cstdlib>
#include <functional>
#include <map>
#include <random>
#include <set>
#include <stdexcept>
#include <thread>
#include <vector>

#include "Bench.h"
#include "engine/data/DataNode.h"
#include "online/cloud/CloudStore.h"
#include "tests/engine/files/TempFolder.h"
#include "tests/online/social/OtherPlayer.h"
#include "tools/server/StoreServer.h"

// A thousand players befriend each other and send consultants, through a server of this machine. Each has four friends:
// two whom he asks, and two who ask him.
namespace {

using std::chrono::steady_clock;

constexpr int playerCount = 1000, friendsOfEach = 4;
constexpr int distances[] = {1, 7};  // to those whom somebody asks
// Nobody waits longer than this for his friends.
constexpr std::chrono::seconds patience{120};

struct CloudPlayer {
    CloudPlayer(int port, int number, double pause)
        : server("127.0.0.1", port),
          pause(pause),
          random(number),
          self([this](const auto& subject, const auto& json) { return Ask(subject, json); }, "player", CodeOf(number)) {
    }

    static std::string CodeOf(int number) { return fmt::format("BENCH{:03}", number); }

    CloudAnswer Ask(const std::string& subject, const std::string& json) {
        std::this_thread::sleep_for(std::chrono::duration<double>(pause * random() / random.max() * 2));
        const auto begin = steady_clock::now();
        const httplib::Result answer = server.Post("/" + subject, json, "application/json");
        waits.push_back(std::chrono::duration<double, std::milli>(steady_clock::now() - begin).count());
        return answer ? CloudAnswer{answer->status, answer->body} : CloudAnswer{0, to_string(answer.error())};
    }

    void Befriend(int number) {
        for (int distance : distances) {
            self.Do("ask",
                    self.Ask("user", {{"friend_code", CodeOf((number + distance) % playerCount)}}).Get("id").Text());
        }
    }

    // Sends his consultant to each friend once, and counts whose have come to him.
    void Visit() {
        std::set<std::string> sentTo;
        const auto begin = steady_clock::now();
        while (static_cast<int>(sentTo.size()) < friendsOfEach || static_cast<int>(visits.size()) < friendsOfEach) {
            if (steady_clock::now() - begin > patience) throw std::runtime_error("somebody's friends never came");
            const DataNode corner = self.Ask("corner", {{"known", known}});
            if (corner.Children().empty()) continue;
            known = corner.Get("known").Text();
            for (const DataNode& request : corner.Get("requests").Items()) self.Do("accept", request.Get("id").Text());
            for (const DataNode& visitor : corner.Get("consultants").Items()) {
                ++visits[visitor.Get("id").Text()];
                self.Ask("clear", {{"id", visitor.Get("id")}, {"timestamp", visitor.Get("timestamp")}});
            }
            for (const DataNode& each : corner.Get("friends").Items()) {
                if (sentTo.insert(each.Get("id").Text()).second) self.Do("send", each.Get("id").Text());
            }
        }
    }

    httplib::Client server;
    const double pause;  // in seconds, between two questions
    std::minstd_rand random;
    std::vector<double> waits;  // for answers, in milliseconds
    const OtherPlayer self;
    std::string known;
    std::map<std::string, int> visits;
};

struct Figures {
    double questionsPerSecond, slowestHundredth;
};

Figures LetPlayersMeet(const std::string& place, double pause) {
    CloudStore store(place, StoreServer::answeredAtOnce);
    StoreServer server(store, 0);
    std::thread serving([&] { server.Run(); });
    std::vector<std::unique_ptr<CloudPlayer>> players(playerCount);
    std::atomic<int> failures = 0;
    const auto all = [&](const auto& act) {
        std::vector<std::thread> threads;
        for (int i = 0; i < playerCount; ++i) {
            threads.emplace_back([&, i] {
                try {
                    act(i);
                } catch (const std::exception& error) {
                    if (!failures++) fmt::print(stderr, "error: {}\n", error.what());
                }
            });
        }
        for (std::thread& thread : threads) thread.join();
    };
    const auto begin = steady_clock::now();
    all([&](int i) { players[i] = std::make_unique<CloudPlayer>(server.Port(), i, pause); });
    if (!failures) all([&](int i) { players[i]->Befriend(i); });
    if (!failures) all([&](int i) { players[i]->Visit(); });
    const double seconds = std::chrono::duration<double>(steady_clock::now() - begin).count();
    server.Stop();
    serving.join();

    std::vector<double> waits;
    for (const auto& player : players) {
        if (failures) throw std::runtime_error("the players couldn't meet");
        waits.insert(waits.end(), player->waits.begin(), player->waits.end());
        for (const auto& [from, times] : player->visits) {
            if (times != 1) throw std::runtime_error("somebody came twice");
        }
    }
    std::ranges::sort(waits);
    return {static_cast<double>(waits.size()) / seconds, waits[waits.size() * 99 / 100]};
}

void MeasureStore(const std::string& name, const std::function<std::string()>& newPlace) {
    Bench::Print("cloud." + name + ".rush", LetPlayersMeet(newPlace(), 0).questionsPerSecond, "questions/s");
    // As they come when each player does something every two seconds.
    Bench::Print("cloud." + name + ".slowest_hundredth", LetPlayersMeet(newPlace(), 2).slowestHundredth, "ms");
}

}  // namespace

BENCH(cloud) {
    const TempFolder folder;
    int stores = 0;
    MeasureStore("sqlite", [&] { return fmt::format("{}/{}.db", std::string(folder), ++stores); });
    if (!std::getenv("PGPORT")) {
        fmt::print("cloud.postgresql: there is none; apt-get install postgresql\n");
        return;
    }
    // Where it is, the surroundings tell; each run has tables of its own.
    MeasureStore("postgresql", [&] {
        const std::string schema = fmt::format("bench{}", ++stores);
        soci::session sql("postgresql", "");
        sql << "create schema " << schema;
        return "postgresql:options=-csearch_path=" + schema;
    });
}
