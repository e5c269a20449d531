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

#include "online/cloud/CloudStore.h"
#include "tools/server/CloudServer.h"

namespace {

constexpr const char* help =
    "tools/cloud STORE serve [PORT]             answers games on this machine; 8737 if no port is named\n"
    "tools/cloud STORE stops [DAYS]             on which level do players stop?\n"
    "tools/cloud STORE set NAME TEXT PERCENT    so many players get this text under that name; 0 takes it back\n"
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

void Run(const std::vector<std::string>& words) {
    const std::string wish = words.size() < 2 ? "" : words[1];
    if (wish == "serve" && words.size() <= 3) {
        CloudStore store(FindStore(words[0]), CloudServer::answeredAtOnce);
        CloudServer server(store, NumberFrom(words, 2, 8737));
        std::cout << "Games are answered on port " << server.Port() << std::endl;
        server.Run();
    } else if (wish == "stops" && words.size() <= 3) {
        CloudStore store(FindStore(words[0]));
        PrintStops(store, NumberFrom(words, 2, 7));
    } else if (wish == "set" && words.size() == 5) {
        CloudStore(FindStore(words[0])).SetValue(words[2], words[3], NumberFrom(words, 4, 0));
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
