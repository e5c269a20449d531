#include <algorithm>
#include <climits>

#include "online/cloud/store/CloudChecks.h"
#include "online/cloud/store/CloudTopic.h"

// Who is the best at what.
namespace {

constexpr int mostBoards = 32, placesShown = 25, placesAroundOwn = 5;

constexpr const char* scoreTables[] = {
    "create table if not exists scores (board varchar(64) not null, player varchar(32) not null,"
    " name varchar(72) not null, look text not null, score bigint not null, since bigint not null, primary key (board, "
    "player))",
    "create index if not exists scores_by_place on scores (board, score desc, since, player)",
    "create index if not exists scores_by_player on scores (player)"};

// The best that somebody ever had counts.
DataNode PutScores(CloudCall& call) {
    const std::string name = CloudChecks::PublicName(call.question, "name");
    const std::string look = call.question.Find("look") ? CloudChecks::Look(call.question) : "{}";
    const DataNode& scores = CloudChecks::Member(call.question, "scores");
    if (!scores.IsObject()) throw CloudRefusal(400, "scores are no object");
    for (const auto& [board, score] : scores.Children()) {
        if (!CloudChecks::IsId(board)) throw CloudRefusal(400, "there is no such leaderboard");
        call.Change(
            "insert into scores values (:board, :player, :name, :look, :score, :now) on conflict (board, player) do "
            "update"
            " set name = excluded.name, look = excluded.look, since = case when excluded.score > scores.score then "
            "excluded.since else"
            " scores.since end, score = case when excluded.score > scores.score then excluded.score else scores.score"
            " end where excluded.score > scores.score or excluded.name <> scores.name or"
            " excluded.look <> scores.look",
            board, call.user, name, look, CloudChecks::Count(scores, board.c_str(), LLONG_MAX), call.now);
    }
    int boards = 0;
    call.sql << "select count(*) from scores where player = :player", soci::into(boards), soci::use(call.user);
    if (boards > mostBoards) throw CloudRefusal(400, "there are no such leaderboards");
    return DataNode::Members{};
}

// From 0 on; -1 if he has none.
int PlaceOf(CloudCall& call, const std::string& board) {
    long long score = 0, since = 0;
    call.sql << "select score, since from scores where board = :board and player = :player", soci::into(score),
        soci::into(since), soci::use(board), soci::use(call.user);
    if (!call.sql.got_data()) return -1;
    int better = 0;
    call.sql << "select (select count(*) from scores where board = :board1 and score > :more)"
                " + (select count(*) from scores where board = :board2 and score = :score and"
                " (since < :earlier or (since = :since and player < :player)))",
        soci::into(better), soci::use(board), soci::use(score), soci::use(board), soci::use(score), soci::use(since),
        soci::use(since), soci::use(call.user);
    return better;
}

void AddPlaces(CloudCall& call, const std::string& board, int from, int to, DataNode& rows) {
    std::string player, name, look;
    long long score = 0;
    const int count = to - from;
    soci::statement all = (call.sql.prepare << "select player, name, look, score from scores where board = :board"
                                               " order by score desc, since, player limit :count offset :from",
                           soci::use(board), soci::use(count), soci::use(from), soci::into(player), soci::into(name),
                           soci::into(look), soci::into(score));
    all.execute();
    while (all.fetch()) {
        DataNode row{
            DataNode::Members{{"place", ++from}, {"name", name}, {"look", DataNode::Parse(look)}, {"score", score}}};
        if (player == call.user) row["own"] = true;
        rows.Add(std::move(row));
    }
}

DataNode ShowLeaderboard(CloudCall& call) {
    const std::string board = CloudChecks::Id(call.question, "board");
    DataNode rows{DataNode::List{}};
    AddPlaces(call, board, 0, placesShown, rows);
    const int own = PlaceOf(call, board);
    if (own + placesAroundOwn >= placesShown) {
        AddPlaces(call, board, std::max(placesShown, own - placesAroundOwn), own + placesAroundOwn + 1, rows);
    }
    return DataNode::Members{{"rows", rows}};
}

}  // namespace

CloudTopic CloudScores() {
    return {{std::begin(scoreTables), std::end(scoreTables)},
            {{"scores", {CloudSubject::Writes, PutScores}}, {"leaderboard", {CloudSubject::Reads, ShowLeaderboard}}}};
}
