#include "online/service/Leaderboard.h"

#include "online/cloud/CloudAccount.h"

Task<std::optional<Leaderboard>> FetchLeaderboard(std::shared_ptr<CloudAccount> account, std::string name) {
    Task<CloudAnswer> asking = account->Ask("leaderboard", DataNode::Members{{"board", name}});
    const CloudAnswer answer = co_await asking;
    if (!answer.Ok()) co_return std::nullopt;
    Leaderboard leaderboard;
    const DataNode told = DataNode::Parse(answer.body);
    for (const DataNode& row : told.Get("rows").Items()) {
        leaderboard.push_back({.place = static_cast<int>(row.Get("place").Integer()),
                               .name = row.Get("name").Text(),
                               .score = row.Get("score").Integer(),
                               .isOwn = row.Get("own").Bool()});
        for (const auto& [category, item] : row.Get("look").Children()) leaderboard.back().look[category] = item.Text();
    }
    co_return leaderboard;
}
