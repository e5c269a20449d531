// The server that keeps what players share, and the makers' way to look into it.

#include <fmt/format.h>

#include <cstdlib>
#include <fstream>
#include <functional>
#include <iostream>
#include <map>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/data/DataNode.h"
#include "online/cloud/CloudStore.h"
#include "online/cloud/store/CloudMakers.h"
#include "tools/server/StoreServer.h"

namespace {

constexpr const char* help =
    "tools/cloud STORE serve [PORT]             answers games on this machine; 8737 if no port is named\n"
    "tools/cloud STORE stops [DAYS]             on which level do players stop?\n"
    "tools/cloud STORE set NAME TEXT PERCENT    so many players get this text under that name; 0 takes it back\n"
    "tools/cloud STORE installs                 how many have begun to play?\n"
    "tools/cloud STORE let DEVICE in|out        may it open the developers' console? \"everybody\" stands for all\n"
    "tools/cloud STORE developers               whose devices have it?\n"
    "tools/cloud STORE keys [ADDRESS]           draws new keys for developers; those from before end\n"
    "\n"
    "STORE is a file, that of a game too (cloud.db beside its saves), or @FILE: then that file's first line says "
    "where\n"
    "the store is, such as \"postgresql:host=db dbname=game password=...\", and nobody reads it on the screen.\n"
    "\n"
    "Games find the server by the line {\"cloud\": \"https://...\"} in settings.json beside their saves, or by "
    "--cloud.\n"
    "From other machines they come by HTTPS: a web server such as nginx takes their calls and hands them on to the\n"
    "port, with the caller's address in the header X-Real-IP, so that nobody can ask too often. Any number of servers\n"
    "may share one PostgreSQL.\n"
    "\n"
    "A device is named in the game's log.txt when somebody has tapped four times at the upper right of its screen and\n"
    "wasn't let in. \"keys\" prints what developers write into their settings.json, for a server at that address: "
    "with\n"
    "it they ask for saves of players, and share their own.\n"
    "\n"
    "\"stops\" counts those who weren't heard of for so many days (7; with 0 everybody), by the last level that they\n"
    "have reached. All events lie in the table \"events\", for other questions.\n";

std::string FindStore(const std::string& given) {
    if (!given.starts_with('@')) return given;
    std::ifstream file(given.substr(1));
    std::string place;
    if (!std::getline(file, place) || place.empty()) throw std::runtime_error(given.substr(1) + " names no store");
    return place;
}

int NumberFrom(const std::vector<std::string>& words, std::size_t place, int missing) {
    if (place >= words.size()) return missing;
    std::size_t read = 0;
    const int number = std::isdigit(words[place][0]) ? std::stoi(words[place], &read) : 0;
    if (read != words[place].size()) throw std::runtime_error(words[place] + " is no number");
    return number;
}

void PrintStops(CloudStore& store, int days) {
    for (const CloudStore::Stop& stop : store.WherePlayersStop(days)) {
        std::cout << fmt::format("galaxy {}, planet {}, level {:4}: {} player{}\n", stop.galaxy, stop.planet,
                                 stop.level, stop.players, stop.players == 1 ? "" : "s");
    }
}

void Print(const std::vector<std::string>& lines) {
    for (const std::string& line : lines) std::cout << line << "\n";
}

void PrintNewKeys(CloudStore& store, const std::string& address) {
    const DataNode settings{DataNode::Members{{"makers", address},
                                              {"developersKey", DrawKey(store, CloudMakers::Key::Developers)},
                                              {"filestoreApi", address},
                                              {"filestoreContent", address},
                                              {"filestoreRefreshToken", DrawKey(store, CloudMakers::Key::FileStore)},
                                              {"filestoreTemplate", "checkpoint"}}};
    std::cout << settings.ToJson(true) << "\n";
}

void Run(const std::vector<std::string>& words) {
    const std::string wish = words.size() < 2 ? "" : words[1];
    if (wish == "serve" && words.size() <= 3) {
        CloudStore store(FindStore(words[0]), StoreServer::answeredAtOnce);
        StoreServer server(store, NumberFrom(words, 2, 8737));
        std::cout << "Games are answered on port " << server.Port() << std::endl;
        server.Run();
    } else if (wish == "stops" && words.size() <= 3) {
        CloudStore store(FindStore(words[0]));
        PrintStops(store, NumberFrom(words, 2, 7));
    } else if (wish == "set" && words.size() == 5) {
        CloudStore(FindStore(words[0])).SetValue(words[2], words[3], NumberFrom(words, 4, 0));
    } else if (wish == "installs" && words.size() == 2) {
        CloudStore store(FindStore(words[0]));
        Print(CloudMakers::Installs(store));
    } else if (wish == "let" && words.size() == 4 && (words[3] == "in" || words[3] == "out")) {
        CloudStore store(FindStore(words[0]));
        CloudMakers::LetIn(store, words[2], words[3] == "in");
    } else if (wish == "developers" && words.size() == 2) {
        CloudStore store(FindStore(words[0]));
        Print(CloudMakers::Developers(store));
    } else if (wish == "keys" && words.size() <= 3) {
        CloudStore store(FindStore(words[0]));
        PrintNewKeys(store, words.size() == 3 ? words[2] : "http://127.0.0.1:8737");
    } else {
        throw std::runtime_error("see --help");
    }
}

}  // namespace

int main(int count, char** given) {
    const std::vector<std::string> words(given + 1, given + count);
    if (words.empty() || words[0] == "--help") {
        std::cout << help;
        return 0;
    }
    try {
        Run(words);
        return 0;
    } catch (const std::exception& error) {
        std::cerr << "error: " << error.what() << "\n";
        return 1;
    }
}
