#include "online/cloud/CloudStore.h"

#include <soci/soci.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdint>
#include <cstdio>
#include <stdexcept>
#include <tuple>

#include "engine/data/DataNode.h"

namespace {

constexpr const char* TABLES[] = {
    "create table if not exists events (player varchar(64) not null, batch varchar(64) not null,"
    " place integer not null, arrived bigint not null, happened bigint not null, kind varchar(32) not null,"
    " name text not null, value double precision not null, details text not null,"
    " primary key (player, batch, place))",
    "create table if not exists remote_values (name varchar(64) not null, text varchar(200) not null,"
    " share integer not null, primary key (name, text))"};

// The last level that each player has reached, of those who haven't come back since.
constexpr const char* STOPS =
    "with reached as (select player, name, value, row_number() over"
    " (partition by player order by arrived desc, batch desc, place desc) as back"
    " from events where kind = 'progression')"
    " select name, value, count(*) from reached where back = 1"
    " and player not in (select player from events where arrived > :since)"
    " group by name, value";

// What a game asks makes no sense.
struct Nonsense : std::runtime_error {
    using runtime_error::runtime_error;
};

const DataNode& Member(const DataNode& object, const char* name) {
    const DataNode* member = object.Find(name);
    if (!member) throw Nonsense(std::string(name) + " is missing");
    return *member;
}

std::string TextIn(const DataNode& object, const char* name, std::size_t most) {
    const DataNode& node = Member(object, name);
    const std::string& text = node.Text();
    // PostgreSQL has no texts with a zero in them.
    if (!node.IsText() || text.empty() || text.size() > most || text.find('\0') != text.npos) {
        throw Nonsense(std::string(name) + " is no text of 1 to " + std::to_string(most) + " bytes");
    }
    return text;
}

double NumberIn(const DataNode& object, const char* name) {
    const DataNode& node = Member(object, name);
    if (!node.IsNumber() || !std::isfinite(node.Number())) throw Nonsense(std::string(name) + " is no number");
    return node.Number();
}

std::string DetailsIn(const DataNode& event) {
    const DataNode* details = event.Find("details");
    if (!details) return "{}";
    const std::string text = details->ToJson();
    if (!details->IsObject() || text.size() > 2000 || text.find("\\u0000") != text.npos) {
        throw Nonsense("details are no small object");
    }
    return text;
}

long long MillisecondsNow() {
    using namespace std::chrono;
    return duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count();
}

// A number from 0 to 99 that is always the same for this player and that value, whichever server is asked.
int PlaceAmongHundred(const std::string& player, const std::string& name) {
    std::uint64_t hash = 14695981039346656037u;
    for (unsigned char c : name + ":" + player) hash = (hash ^ c) * 1099511628211u;
    hash ^= hash >> 32;
    return static_cast<int>((hash * 0x9E3779B97F4A7C15u >> 32) % 100);
}

// Takes effect as a whole, or not at all.
class Transaction {
public:
    // A file must be claimed for writing at once: two games that both begin by reading would lock each other out.
    Transaction(soci::session& sql, bool isFile) : sql(sql) { sql << (isFile ? "begin immediate" : "begin"); }
    ~Transaction() {
        if (committed) return;
        try {
            sql << "rollback";
        } catch (const std::exception&) {
            // The connection is gone, and all of it with that.
        }
    }
    void Commit() {
        sql << "commit";
        committed = true;
    }

private:
    soci::session& sql;
    bool committed = false;
};

}  // namespace

CloudStore::CloudStore(const std::string& place, int count)
    : isFile(!place.starts_with("postgresql:")), connections(std::make_unique<soci::connection_pool>(count)) {
    for (int i = 0; i < count; ++i) {
        soci::session& sql = connections->at(i);
        // By name, so that a game needn't load what only servers use.
        if (isFile) {
            sql.open("sqlite3", "db=\"" + place + "\" timeout=10 synchronous=normal");
            sql << "pragma journal_mode = wal";
        } else {
            sql.open("postgresql", place.substr(place.find(':') + 1));
            sql << "set client_min_messages = warning";  // it would tell of each table that is there already
        }
    }
    soci::session sql(*connections);
    Transaction transaction(sql, isFile);
    for (const char* table : TABLES) sql << table;
    transaction.Commit();
}

CloudStore::~CloudStore() = default;

CloudAnswer CloudStore::Answer(const std::string& subject, const std::string& question) {
    try {
        const DataNode asked = DataNode::Parse(question);
        soci::session sql(*connections);
        if (!sql.is_connected()) sql.reconnect();
        if (subject == "events") return {200, KeepEvents(sql, asked)};
        if (subject == "values") return {200, ValuesOf(sql, asked)};
        return {404, "there is nothing about " + subject};
    } catch (const soci::soci_error& error) {
        return {503, error.get_error_message()};  // without the values that were to be written
    } catch (const std::runtime_error& error) {
        return {400, error.what()};
    }
}

std::string CloudStore::KeepEvents(soci::session& sql, const DataNode& question) {
    constexpr std::size_t MOST = 1000;
    const std::string player = TextIn(question, "player", 64), batch = TextIn(question, "batch", 64);
    const DataNode& events = Member(question, "events");
    if (!events.IsList() || events.Items().size() > MOST) throw Nonsense("events are no list, or too many");

    int place = 0;
    long long happened = 0;
    const long long arrived = MillisecondsNow();
    std::string kind, name, details;
    double value = 0;
    Transaction transaction(sql, isFile);
    soci::statement keep =
        (sql.prepare << "insert into events values (:player, :batch, :place, :arrived, :happened, :kind, :name, :value,"
                        " :details) on conflict do nothing",
         soci::use(player), soci::use(batch), soci::use(place), soci::use(arrived), soci::use(happened),
         soci::use(kind), soci::use(name), soci::use(value), soci::use(details));
    for (const DataNode& event : events.Items()) {
        happened = static_cast<long long>(std::clamp(NumberIn(event, "time"), 0.0, 1e15));
        kind = TextIn(event, "kind", 32);
        name = TextIn(event, "name", 2000);
        value = NumberIn(event, "value");
        details = DetailsIn(event);
        keep.execute(true);
        ++place;
    }
    transaction.Commit();
    return "{}";
}

std::string CloudStore::ValuesOf(soci::session& sql, const DataNode& question) {
    const std::string player = TextIn(question, "player", 64);
    DataNode values{DataNode::Members{}};
    std::string name, text, last;
    int share = 0, upTo = 0;
    soci::statement all = (sql.prepare << "select name, text, share from remote_values order by name, text",
                           soci::into(name), soci::into(text), soci::into(share));
    all.execute();
    while (all.fetch()) {
        // The texts of a name stand in a row of a hundred places, and each player has one of them.
        if (name != last) upTo = 0;
        last = name;
        const int place = PlaceAmongHundred(player, name);
        if (place >= upTo && place < upTo + share) values[name] = text;
        upTo += share;
    }
    return values.ToJson();
}

void CloudStore::SetValue(const std::string& name, const std::string& text, int percent) {
    soci::session sql(*connections);
    Transaction transaction(sql, isFile);
    sql << "delete from remote_values where name = :name and text = :text", soci::use(name), soci::use(text);
    int others = 0;
    sql << "select coalesce(sum(share), 0) from remote_values where name = :name", soci::use(name), soci::into(others);
    if (percent < 0 || others + percent > 100) throw std::runtime_error("there are only a hundred percent of players");
    if (percent > 0) {
        sql << "insert into remote_values values (:name, :text, :share)", soci::use(name), soci::use(text),
            soci::use(percent);
    }
    transaction.Commit();
}

std::vector<CloudStore::Stop> CloudStore::WherePlayersStop(int days) {
    soci::session sql(*connections);
    const long long since = MillisecondsNow() - days * 86'400'000LL;
    std::vector<Stop> stops;
    std::string name;
    double level = 0;
    int players = 0;
    soci::statement all =
        (sql.prepare << STOPS, soci::use(since), soci::into(name), soci::into(level), soci::into(players));
    all.execute();
    while (all.fetch()) {
        Stop stop{.level = static_cast<int>(level), .players = players};
        if (std::sscanf(name.c_str(), "Complete:%d:%d", &stop.galaxy, &stop.planet) == 2) stops.push_back(stop);
    }
    std::ranges::sort(stops, {}, [](const Stop& at) { return std::tuple(at.galaxy, at.planet, at.level); });
    return stops;
}
