#include <fmt/format.h>

#include <algorithm>
#include <climits>
#include <utility>

#include "online/cloud/store/CloudChecks.h"
#include "online/cloud/store/CloudPlayers.h"
#include "online/cloud/store/CloudTopic.h"

// What players see of each other, who is whose friend, and whose consultant visits whom.
namespace {

// More than a game shows, so that nobody's letterbox grows without end.
constexpr int mostFriends = 50, mostRequests = 50;

// What waits for somebody has a number for each change, so that a game can ask often. It goes by the time: after a
// backup has taken the store's place, no number comes again that a game has seen with other news.
constexpr const char* peopleTables[] = {
    "create table if not exists people (id varchar(32) not null primary key, friend_code varchar(8) not null unique,"
    " username varchar(72) not null, max_planet integer not null, look text not null, changes bigint not null)",
    "create table if not exists friends (player varchar(32) not null, friend varchar(32) not null,"
    " consultants_sent integer not null, since bigint not null, primary key (player, friend))",
    "create table if not exists friend_requests (receiver varchar(32) not null, sender varchar(32) not null,"
    " moment bigint not null, primary key (receiver, sender))",
    "create table if not exists consultants (host varchar(32) not null, sender varchar(32) not null,"
    " moment bigint not null, primary key (host, sender))"};

// Who is shut out is nobody to all others.
const std::string isMet =
    fmt::format(" and not exists (select 1 from accounts where accounts.id = people.id and password_hash like '{}%')",
                CloudPlayers::SHUT);

// -- what others see --

std::string FriendCodeIn(const DataNode& question) {
    const std::string code = CloudChecks::Text(question, "friend_code", 8);
    const auto mayStand = [](char c) { return (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9'); };
    if (code.size() != 8 || !std::ranges::all_of(code, mayStand)) throw CloudRefusal(400, "that is no friend code");
    return code;
}

int PlanetIn(const DataNode& question) {
    return static_cast<int>(CloudChecks::Count(question, "max_planet", 1'000'000));
}

DataNode Join(CloudCall& call) {
    int isThere = 0;
    call.sql << "select count(*) from people where id = :id", soci::into(isThere), soci::use(call.user);
    if (isThere) return DataNode::Members{};
    const std::string code = FriendCodeIn(call.question), name = CloudChecks::PublicName(call.question, "username");
    const int planet = PlanetIn(call.question);
    if (call.Change("insert into people values (:id, :code, :name, :planet, '{}', :now) on conflict do nothing",
                    call.user, code, name, planet, call.now) == 0) {
        throw CloudRefusal(409, "somebody else has this friend code");
    }
    return DataNode::Members{};
}

DataNode ChangeProfile(CloudCall& call) {
    const DataNode& question = call.question;
    long long changed = 1;
    const auto set = [&](const char* statement, const auto& value) {
        changed = std::min(changed, call.Change(statement, value, call.user));
    };
    if (question.Find("username")) {
        set("update people set username = :name where id = :id", CloudChecks::PublicName(question, "username"));
    }
    if (question.Find("max_planet")) set("update people set max_planet = :planet where id = :id", PlanetIn(question));
    if (question.Find("look")) set("update people set look = :look where id = :id", CloudChecks::Look(question));
    if (!changed) throw CloudRefusal(404, "he hasn't joined yet");
    return DataNode::Members{};
}

DataNode ShowUser(CloudCall& call) {
    const bool isByCode = call.question.Find("friend_code");
    const std::string wanted =
        isByCode ? CloudChecks::Text(call.question, "friend_code", 64) : CloudChecks::Id(call.question, "id");
    std::string id, code, name, look;
    int planet = 0;
    const std::string statement = std::string("select id, friend_code, username, max_planet, look from people where ") +
                                  (isByCode ? "friend_code" : "id") + " = :wanted" + isMet;
    call.sql << statement, soci::into(id), soci::into(code), soci::into(name), soci::into(planet), soci::into(look),
        soci::use(wanted);
    if (!call.sql.got_data()) throw CloudRefusal(404, "there is nobody of that kind");
    return DataNode::Members{
        {"id", id}, {"friend_code", code}, {"username", name}, {"max_planet", planet}, {"look", DataNode::Parse(look)}};
}

// -- what waits for somebody --

DataNode ShowCorner(CloudCall& call) {
    const DataNode& known = call.question.Get("known");
    long long changes = 0;
    call.sql << "select changes from people where id = :id", soci::into(changes), soci::use(call.user);
    if (!call.sql.got_data()) throw CloudRefusal(404, "he hasn't joined yet");
    DataNode corner{DataNode::Members{}};
    if (known.Text() == std::to_string(changes)) return corner;

    corner["known"] = std::to_string(changes);
    constexpr const char* shelves[] = {"friends", "requests", "consultants"};
    for (const char* shelf : shelves) corner[shelf] = DataNode::List{};
    int shelf = 0;
    long long number = 0;
    std::string id;
    soci::statement all =
        (call.sql.prepare
             << "select 0 as shelf, friend as id, consultants_sent as number, since as moment from friends"
                " where player = :player union all"
                " select 1, sender, moment, moment from friend_requests where receiver = :receiver union all"
                " select 2, sender, moment, moment from consultants where host = :host"
                " order by shelf, moment, id",
         soci::use(call.user), soci::use(call.user), soci::use(call.user), soci::into(shelf), soci::into(id),
         soci::into(number));
    all.execute();
    while (all.fetch()) {
        DataNode row{DataNode::Members{{"id", id}, {shelf == 0 ? "consultants_sent" : "timestamp", number}}};
        if (shelf == 2) row["ago"] = call.now - number;
        corner[shelves[shelf]].Add(std::move(row));
    }
    return corner;
}

// Whom a question is about. Both his corner and that of the one who asks change, and until that has happened nobody
// else touches either; always in the same order, so that two who answer each other don't wait for each other.
std::string TouchBoth(CloudCall& call) {
    const std::string other = CloudChecks::Id(call.question, "id");
    if (other == call.user) throw CloudRefusal(400, "that is himself");
    static const std::string touch =
        "update people set changes = case when changes < :now then :then else changes + 1 end where id = :id" + isMet;
    for (const std::string& id : {std::min(call.user, other), std::max(call.user, other)}) {
        if (!call.Change(touch.c_str(), call.now, call.now, id)) {
            throw CloudRefusal(404, "there is nobody of that id");
        }
    }
    return other;
}

int CountRows(CloudCall& call, const char* statement, const std::string& id) {
    int count = 0;
    call.sql << statement, soci::into(count), soci::use(id);
    return count;
}

bool IsFriend(CloudCall& call, const std::string& other) {
    int count = 0;
    call.sql << "select count(*) from friends where player = :player and friend = :friend", soci::into(count),
        soci::use(call.user), soci::use(other);
    return count > 0;
}

// -- friends --

DataNode AskForFriendship(CloudCall& call) {
    const std::string other = TouchBoth(call);
    if (IsFriend(call, other)) throw CloudRefusal(409, "they are friends already");
    call.Change(
        "insert into friend_requests values (:receiver, :sender, :now)"
        " on conflict (receiver, sender) do update set moment = excluded.moment",
        other, call.user, call.now);
    if (CountRows(call, "select count(*) from friend_requests where receiver = :id", other) > mostRequests) {
        throw CloudRefusal(409, "too many wait for his answer");
    }
    return DataNode::Members{};
}

long long RemoveRequest(CloudCall& call, const std::string& receiver, const std::string& sender) {
    return call.Change("delete from friend_requests where receiver = :receiver and sender = :sender", receiver, sender);
}

DataNode AcceptFriendship(CloudCall& call) {
    const std::string other = TouchBoth(call);
    // He may have heard nothing of it when he accepted before.
    if (IsFriend(call, other)) return DataNode::Members{};
    if (!RemoveRequest(call, call.user, other)) throw CloudRefusal(403, "that one hasn't asked him");
    RemoveRequest(call, other, call.user);
    for (const auto& [player, newFriend] : {std::pair(call.user, other), std::pair(other, call.user)}) {
        call.Change("insert into friends values (:player, :friend, 0, :now)", player, newFriend, call.now);
        if (CountRows(call, "select count(*) from friends where player = :id", player) > mostFriends) {
            throw CloudRefusal(409, "one of them has too many friends");
        }
    }
    return DataNode::Members{};
}

DataNode RejectFriendship(CloudCall& call) {
    const std::string other = TouchBoth(call);
    RemoveRequest(call, call.user, other);
    return DataNode::Members{};
}

DataNode EndFriendship(CloudCall& call) {
    const std::string other = TouchBoth(call);
    for (const auto& [player, oldFriend] : {std::pair(call.user, other), std::pair(other, call.user)}) {
        call.Change("delete from friends where player = :player and friend = :friend", player, oldFriend);
    }
    return DataNode::Members{};
}

// -- consultants --

DataNode SendConsultant(CloudCall& call) {
    const std::string other = TouchBoth(call);
    if (!call.Change("update friends set consultants_sent = consultants_sent + 1 where player = :player and friend ="
                     " :friend",
                     call.user, other)) {
        throw CloudRefusal(403, "they are no friends");
    }
    call.Change(
        "insert into consultants values (:host, :sender, :now)"
        " on conflict (host, sender) do update set moment = excluded.moment",
        other, call.user, call.now);
    return DataNode::Members{{"timestamp", call.now}};
}

DataNode ClearConsultant(CloudCall& call) {
    const std::string other = TouchBoth(call);
    // Another one may have set out since he looked.
    const long long upTo =
        call.question.Find("timestamp") ? CloudChecks::Count(call.question, "timestamp", LLONG_MAX) : LLONG_MAX;
    call.Change("delete from consultants where host = :host and sender = :sender and moment <= :until", call.user,
                other, upTo);
    return DataNode::Members{};
}

}  // namespace

CloudTopic CloudPeople() {
    return {{std::begin(peopleTables), std::end(peopleTables)},
            {{"join", {CloudSubject::Writes, Join}},
             {"profile", {CloudSubject::Writes, ChangeProfile}},
             {"user", {CloudSubject::Reads, ShowUser}},
             {"corner", {CloudSubject::Reads, ShowCorner}},
             {"ask", {CloudSubject::Writes, AskForFriendship}},
             {"accept", {CloudSubject::Writes, AcceptFriendship}},
             {"reject", {CloudSubject::Writes, RejectFriendship}},
             {"unfriend", {CloudSubject::Writes, EndFriendship}},
             {"send", {CloudSubject::Writes, SendConsultant}},
             {"clear", {CloudSubject::Writes, ClearConsultant}}}};
}
