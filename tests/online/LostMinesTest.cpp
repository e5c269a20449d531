#include <algorithm>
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
    static bool IsSignedInAs(const Person& person) { return TownGameService::Instance()->Player() == person.name; }

    void Open(const std::string& device) {
        game.reset();
        if (!last.empty()) Files::Copy(last + "/time-of-harness", folder / device + "/time-of-harness");
        last = folder / device;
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
        for (const char* button : {"Yes", "Continue", "No"}) {
            try {
                game->Answer(button);
                log += " [" + std::string(button) + " to " + text.substr(0, 30) + "]";
                return;
            } catch (const std::exception&) {
            }
        }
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
        log += " out";
        GCManager::SignOutGC();
        Look(person, false);
    }
    void SignIn(const Person& person, bool isCareful) {
        if (IsSignedInAs(person)) return;
        SignOut(person);
        log += " in";
        ServiceAccount{person.name, PASSWORD}.Save(server.Address());
        GCManager::InitGC();
        Look(person, isCareful);
    }
    void Play(Person& person) {
        if (Level() % 3 != person.rest && Level() % 3 != 2) return;
        DataControl::Kaivos().SetMineLevel(Level() + 3);
        DataControl::SharedSave()->playtime += 1200;
        DataControl::PC().SaveNow();
        if (Level() % 3 == person.rest) person.level = std::max(person.level, Level());
        log += fmt::format(" plays {}", Level());
    }

    void Visit(Person& person) {
        const std::string device = devices[Roll(3)];
        log += fmt::format("\n{} on {}:", person.name, device);
        Open(device);
        Look(person, false);
        for (int i = 0; i < 4; ++i) {
            switch (Roll(8)) {
                case 0:
                    SignIn(person, false);
                    break;
                case 1:
                    SignOut(person);
                    break;
                case 2:
                case 3:
                    Play(person);
                    break;
                case 4:
                    log += " kill";
                    game->Kill();
                    break;
                case 5:
                    log += " restart";
                    game->Restart();
                    break;
                case 6:
                    log += " away";
                    game->Pass(30);
                    break;
                case 7:
                    server.network = Roll(3) ? CloudServer::Works : CloudServer::Fails;
                    log += server.network == CloudServer::Works ? " net" : " no net";
                    break;
            }
            Look(person, false);
        }
        server.network = CloudServer::Works;
    }

    // On one of the devices, and with some starts.
    bool FindsHisMine(const Person& person) {
        for (const std::string& device : devices) {
            log += fmt::format("\n{} looks on {}:", person.name, device);
            Open(device);
            Look(person, true);
            for (const bool isSignedIn : {false, true}) {
                if (isSignedIn) SignIn(person, true);
                for (int start = 0; start < 3; ++start) {
                    log += fmt::format(" ={}", Level());
                    if (Level() == person.level) return true;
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

TEST_F(LostMinesTest, WhateverTheyTapEverybodyFindsHisMineAgain) {
    const char* first = std::getenv("SEED");
    dice.seed(first ? std::atoi(first) : 1);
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
    if (first) std::cout << log << '\n';
}
