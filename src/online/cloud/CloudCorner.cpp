#include "online/cloud/CloudCorner.h"

#include "engine/app/Clock.h"
#include "engine/data/Define.h"
#include "online/cloud/CloudAccount.h"

DEFINE_COMPONENT(CloudCorner)

namespace {

constexpr double SECONDS_BETWEEN_LOOKS = 30, SECONDS_WHILE_WATCHED = 3;

}  // namespace

void CloudCorner::Listen(std::shared_ptr<CloudAccount> newAccount, const std::string& kind,
                         std::function<void(const DataNode&)> onNews) {
    account = std::move(newAccount);
    shelves[kind] = {std::move(onNews), {}};
    lastSeen.clear();
    LookSoon();
    if (!looking.IsRunning()) looking = StartRoutine(LookAgainAndAgain());
}

void CloudCorner::Leave() {
    shelves.clear();
    looking.Stop();
}

void CloudCorner::SetWatched(bool watched) {
    isWatched = watched;
    if (watched) LookSoon();
}

Routine<> CloudCorner::LookAgainAndAgain() {
    while (true) {
        co_await Until([this] { return Clock::SinceStart() >= nextLook; });
        nextLook = Clock::SinceStart() + (isWatched ? SECONDS_WHILE_WATCHED : SECONDS_BETWEEN_LOOKS);
        Task<CloudAnswer> asking = account->Ask("corner", DataNode::Members{{"known", lastSeen}});
        const CloudAnswer answer = co_await asking;
        if (answer.Ok()) Compare(DataNode::Parse(answer.body));
    }
}

void CloudCorner::Compare(const DataNode& corner) {
    if (!corner.Find("known")) return;
    lastSeen = corner.Get("known").Text();
    for (auto& [kind, shelf] : shelves) {
        std::map<std::string, std::int64_t> now;
        std::vector<DataNode> news;
        for (const DataNode& one : corner.Get(kind).Items()) {
            const std::string& id = one.Get("id").Text();
            const std::int64_t moment = one.Get("timestamp").Integer();
            now[id] = moment;
            const auto before = shelf.known.find(id);
            if (before == shelf.known.end() || before->second != moment) news.push_back(one);
        }
        shelf.known = std::move(now);
        for (const DataNode& one : news) shelf.onNews(one);
    }
}
