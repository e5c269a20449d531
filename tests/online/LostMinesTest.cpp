#include <algorithm>
#include <functional>
#include <memory>
#include <random>

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/SharedSaveData.h"
#include "core/save/SaveS.h"
#include "engine/files/Files.h"
#include "mine/Kaivos.h"
#include "online/GCManager.h"
#include "online/TwoMinesWindow.h"
#include "online/service/ServiceAccount.h"
#include "online/service/TownGameService.h"
#include "tests/ExpectError.h"
#include "tests/GameHarness.h"
#include "tests/engine/files/TempFolder.h"
#include "tests/online/cloud/CloudServer.h"
#include "ui/ModalWindow.h"

namespace {

const std::string PASSWORD = "12345678-1234-1234-1234-123456789012";

// Two friends with an account each and three devices, which they also lend to each other. Everybody's mine is known by
// its level: Ann's can be divided by three, Bob's leaves one, and two is left by one that nobody cares for.
class LostMinesTest : public testing::Test {
protected:
    struct Person {
        std::string name, device;
        int rest, level;
    };

    int Roll(int sides) { return static_cast<int>(dice() % sides); }
    static int Level() { return DataControl::PC().DefaultGameProgress().kaivoslevel; }
    void Open(const std::string& device) {
        game.reset();
        const char* const time = "/time-of-harness";  // all devices have the same
        const std::string now = last.empty() ? "" : Files::Read(last + time).value();
        last = folder / device;
        if (!now.empty()) Files::Write(last + time, now);
        game =
            std::make_unique<GameHarness>(StartOptions{.scene = "Peli", .saveFolder = last, .cloud = server.Address()});
        game->SetFrameRate(10);
    }

    // Lets some seconds pass, in which he answers what he is asked.
    void Look(const Person& person, bool isCareful) {
        int quiet = 0;
        for (int second = 0; quiet < 4 && second < 60; ++second) {
            game->Run(1);
            ++quiet;
            if (World::Find<TwoMinesWindow>()) {
                Choose(person, isCareful);
            } else if (PeliControl::IsReady() && ModalWindow::Instance()->IsOpen()) {
                AnswerDialog();
            } else if (!PeliControl::CanPlay()) {
                quiet = 0;
            } else {
                continue;
            }
            quiet = 0;
        }
    }
    void AnswerDialog() {
        const std::string text = game->Print("Dialog/Card/Text.Text.text").Text();
        const auto isThere = [this](const std::string& button) {
            return game->Print("Dialog/Card/Buttons/" + button).Get("shown").Bool();
        };
        const std::string answer = !isThere("Yes") ? "Continue" : Roll(2) ? "Yes" : "No";
        if (!isThere(answer)) return;  // he has to wait
        log += fmt::format(" [{} to {}]", answer, text.substr(0, 20));
        game->Answer(answer);
    }
    // The first time anybody may tap under the wrong mine. When he is asked once more, he looks at it.
    void Choose(const Person& person, bool isCareful) {
        const std::string card = "TwoMines/Panel/Body/Mines/",
                          text = game->Print(card + "Other/Level.Text.text").Text();
        const int other = std::atoi(text.substr(text.find(' ') + 1).c_str()), here = Level();
        const bool isAgain =
            game->Print("TwoMines/Panel/Body/Porter/Bubble/Words.Text.text").Text().starts_with("One of them");
        std::string choice = Roll(2) ? "Other" : "Here";
        if (isAgain || isCareful) {
            const bool isHereHis = here % 3 == person.rest, isOtherHis = other % 3 == person.rest;
            const bool isHost = last == folder / person.device;
            choice = isOtherHis && (!isHereHis || other > here) ? "Other" : isHereHis && isHost ? "Here" : "";
        }
        log += fmt::format(" [{}{}/{}: {}]", isAgain ? "again " : "", here, other, choice);
        if (choice.empty()) {
            game->Press(Key::Escape);
        } else {
            game->Tap(card + choice + "/Go On");
        }
    }

    void SignOut(const Person& person) {
        if (TownGameService::Instance()->Player().empty()) return;
        GCManager::SignOutGC();
        Look(person, false);
    }
    void SignIn(const Person& person, const std::string& account, bool isCareful = false) {
        if (TownGameService::Instance()->Player() == account) return;
        SignOut(person);
        ServiceAccount{account, PASSWORD}.Save(server.Address());
        GCManager::InitGC();
        Look(person, isCareful);
    }
    void Play(Person& person) {
        if (Level() % 3 != person.rest && Level() % 3 != 2) return;
        DataControl::Kaivos().SetMineLevel(Level() + 3);
        DataControl::SharedSave()->playtime += 1200;
        DataControl::PC().SaveNow();
        if (Level() % 3 == person.rest) person.level = std::max(person.level, Level());
        log += fmt::format(" {}", Level());
    }

    // After he has left the game, so that there is a copy of what he loses.
    void Damage(const Person& person) {
        game->Restart();
        Look(person, false);
        const std::string copy = TownGameService::Instance()->GetText("SaveMetaData");
        if (copy.find(fmt::format("\"1-1-{}\"", Level())) == copy.npos) return;
        log += "!";
        Files::Write(SaveS::GetPath("Inventory"), std::to_string(dice()));
        game->Kill();
    }

    void Visit(Person& person) {
        const std::string device = devices[Roll(3)];
        log += fmt::format("\n{} on {}:", person.name, device);
        Open(device);
        Look(person, false);
        const std::pair<const char*, std::function<void()>> deeds[] = {
            {"signs in", [&] { SignIn(person, person.name); }},
            {"signs out", [&] { SignOut(person); }},
            {"plays", [&] { Play(person); }},
            {"plays", [&] { Play(person); }},
            {"kill", [&] { game->Kill(); }},
            {"restart", [&] { game->Restart(); }},
            {"away", [&] { game->Pass(30); }},
            {"damage", [&] { Damage(person); }},
            {"network fails", [&] { server.network = CloudServer::Fails; }},
            {"network works", [&] { server.network = CloudServer::Works; }},
        };
        for (int i = 0; i < 4; ++i) {
            const auto& [name, deed] = deeds[Roll(std::size(deeds))];
            log += fmt::format(" {}", name);
            deed();
            Look(person, false);
        }
        server.network = CloudServer::Works;
    }

    // With some starts on one of the devices. Who has played with his friend's account may find it only there.
    bool FindsHisMine(const Person& person) {
        for (const std::string& account : {person.name, std::string(person.name == "ann" ? "bob" : "ann")}) {
            for (const std::string& device : devices) {
                log += fmt::format("\n{} looks on {} as {}:", person.name, device, account);
                Open(device);
                Look(person, true);
                for (int start = 0; start < 4; ++start) {
                    log += fmt::format(" ={}", Level());
                    if (Level() == person.level) return true;
                    if (start == 1) SignIn(person, account, true);
                    game->Restart();
                    Look(person, true);
                }
            }
        }
        return false;
    }

    std::mt19937 dice;
    const TempFolder folder;
    CloudStore store{folder / "cloud.db"};
    CloudServer server{store};
    const std::vector<std::string> devices{"laptop", "phone", "tablet"};
    std::string last, log;
    std::unique_ptr<GameHarness> game;
};

}  // namespace

// SEED=7 ./check LostMines lets them do other things.
TEST_F(LostMinesTest, WhateverTheyTapEverybodyFindsHisMineAgain) {
    const char* seed = std::getenv("SEED");
    dice.seed(seed ? std::atoi(seed) : 44);
    Person ann{"ann", "laptop", 0, 60}, bob{"bob", "tablet", 1, 40};
    for (const auto& [device, level] : {std::pair("laptop", 60), std::pair("phone", 2), std::pair("tablet", 40)}) {
        Open(device);
        game->AwaitStreet();
        DataControl::Kaivos().SetMineLevel(level);
        DataControl::SharedSave()->playtime = level * 1000;
        DataControl::PC().SaveNow();
    }
    AllowErrors("");
    for (int visit = 0; visit < 12; ++visit) Visit(Roll(2) ? ann : bob);
    for (const Person& person : {ann, bob}) EXPECT_TRUE(FindsHisMine(person)) << person.name << person.level << log;
}
