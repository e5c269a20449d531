#include <algorithm>
#include <cstdint>

#include "online/cloud/store/CloudChecks.h"
#include "online/cloud/store/CloudTopic.h"

// What happens in games, for their makers to know, and what these set from afar.
namespace {

constexpr const char* eventTables[] = {
    "create table if not exists events (player varchar(64) not null, batch varchar(64) not null,"
    " place integer not null, arrived bigint not null, happened bigint not null, kind varchar(32) not null,"
    " name text not null, value double precision not null, details text not null,"
    " primary key (player, batch, place))",
    "create table if not exists remote_values (name varchar(64) not null, text varchar(200) not null,"
    " share integer not null, primary key (name, text))"};

struct EventOfGame {
    long long happened = 0;
    std::string kind, name, details;
    double value = 0;
};

std::string DetailsIn(const DataNode& event) {
    const DataNode* details = event.Find("details");
    if (!details) return "{}";
    const std::string text = details->ToJson();
    if (!details->IsObject() || text.size() > 2000 || text.find("\\u0000") != text.npos) {
        throw CloudRefusal(400, "details are no small object");
    }
    return text;
}

EventOfGame EventIn(const DataNode& event) {
    return {.happened = static_cast<long long>(std::clamp(CloudChecks::Number(event, "time"), 0.0, 1e15)),
            .kind = CloudChecks::Text(event, "kind", 32),
            .name = CloudChecks::Text(event, "name", 2000),
            .details = DetailsIn(event),
            .value = CloudChecks::Number(event, "value")};
}

// A number from 0 to 99 that is always the same for this player and that value, whichever server is asked.
int PlaceAmongHundred(const std::string& player, const std::string& name) {
    std::uint64_t hash = 14695981039346656037u;
    for (unsigned char c : name + ":" + player) hash = (hash ^ c) * 1099511628211u;
    hash ^= hash >> 32;
    return static_cast<int>((hash * 0x9E3779B97F4A7C15u >> 32) % 100);
}

DataNode KeepEvents(CloudCall& call) {
    constexpr std::size_t MOST = 1000, BYTES_OF_ROW = 200;  // in the database, however little an event says
    const std::string player = CloudChecks::Text(call.question, "player", 64);
    const std::string batch = CloudChecks::Text(call.question, "batch", 64);
    const DataNode& told = CloudChecks::Member(call.question, "events");
    if (!told.IsList() || told.Items().size() > MOST) throw CloudRefusal(400, "events are no list, or too many");
    std::vector<EventOfGame> events;
    for (const DataNode& event : told.Items()) events.push_back(EventIn(event));
    // Only what makes sense: with nonsense a stranger would use up what his neighbours may send.
    call.CountGrowth(call.size + events.size() * BYTES_OF_ROW);

    int place = 0;
    const long long arrived = call.now;
    EventOfGame event;
    CloudTransaction transaction(call.sql, call.isFile);
    soci::statement keep =
        (call.sql.prepare
             << "insert into events values (:player, :batch, :place, :arrived, :happened, :kind, :name, :value,"
                " :details) on conflict do nothing",
         soci::use(player), soci::use(batch), soci::use(place), soci::use(arrived), soci::use(event.happened),
         soci::use(event.kind), soci::use(event.name), soci::use(event.value), soci::use(event.details));
    for (EventOfGame& next : events) {
        event = std::move(next);
        keep.execute(true);
        ++place;
    }
    transaction.Commit();
    return DataNode::Members{};
}

// Who doesn't say who he is takes part in no experiment: he gets what all get.
DataNode ShowValues(CloudCall& call) {
    const bool isKnown = call.question.Find("player");
    const std::string player = isKnown ? CloudChecks::Text(call.question, "player", 64) : "";
    DataNode values{DataNode::Members{}};
    std::string name, text, last;
    int share = 0, upTo = 0;
    soci::statement all = (call.sql.prepare << "select name, text, share from remote_values order by name, text",
                           soci::into(name), soci::into(text), soci::into(share));
    all.execute();
    while (all.fetch()) {
        // The texts of a name stand in a row of a hundred places, and each player has one of them.
        if (name != last) upTo = 0;
        last = name;
        const int place = PlaceAmongHundred(player, name);
        if (isKnown ? place >= upTo && place < upTo + share : share == 100) values[name] = text;
        upTo += share;
    }
    return values;
}

}  // namespace

CloudTopic CloudEvents() {
    return {{std::begin(eventTables), std::end(eventTables)},
            {{"events", {CloudSubject::ForAnybody, KeepEvents, CloudSubject::large}},
             {"values", {CloudSubject::ForAnybody, ShowValues}}}};
}
