#pragma once

#include <memory>
#include <string>
#include <vector>

class DataNode;
namespace soci {
class connection_pool;
class session;
}  // namespace soci

// What became of a question to the cloud, in the numbers of the web; 0 if nobody answered.
struct CloudAnswer {
    int status = 0;
    std::string body;  // JSON, or what was wrong

    bool Ok() const { return status == 200; }
};

// All that players of the game have in common, in one database: a file of SQLite, or a PostgreSQL that several servers
// share. It trusts nobody: whatever a game asks may also come from someone who pretends to be one. Any thread may ask.
class CloudStore {
public:
    // A file, or "postgresql:" and what PostgreSQL wants to know: "postgresql:host=db dbname=game". Throws if it can't
    // be opened. So many questions can be answered at a time.
    explicit CloudStore(const std::string& place, int connections = 1);
    ~CloudStore();

    // Both in JSON:
    // "events"  {"player", "batch", "events": [{"time", "kind", "name", "value", "details": {}}, …]}
    //           keeps them in this order. A batch that comes again is known by its name, and isn't kept twice.
    // "values"  {"player"} gives what is set for this player: {"balance": "B", …}
    CloudAnswer Answer(const std::string& subject, const std::string& question);

    // -- for the game's makers --

    // So many players of a hundred get this text under that name, and always the same ones; with 0 none do.
    void SetValue(const std::string& name, const std::string& text, int percent);

    // How many players ended their game on a level: they haven't been heard of for so many days.
    struct Stop {
        int galaxy = 0, planet = 0, level = 0;  // as players count them
        int players = 0;
    };
    std::vector<Stop> WherePlayersStop(int days);

private:
    std::string KeepEvents(soci::session& sql, const DataNode& question);
    std::string ValuesOf(soci::session& sql, const DataNode& question);

    bool isFile;
    std::unique_ptr<soci::connection_pool> connections;
};
