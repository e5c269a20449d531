#include "online/cloud/CloudCorner.h"

#include "engine/app/Clock.h"
#include "engine/data/Define.h"
#include "online/cloud/CloudAccount.h"

DEFINE_COMPONENT(CloudCorner)

namespace {

constexpr double SECONDS_BETWEEN_LOOKS = 30, SECONDS_WHILE_WATCHED = 3;

CloudCorner::Ids IdsOf(const DataNode& shelf) {
    CloudCorner::Ids ids;
    for (const DataNode& one : shelf.Items()) ids.insert(one.Get("id").Text());
    return ids;
}

}  // namespace

void CloudCorner::Listen(std::shared_ptr<CloudAccount> newAccount, const std::string& kind,
                         std::function<void(const DataNode&)> onNews, std::function<void(const Ids&)> onAll) {
    account = std::move(newAccount);
    shelves[kind] = {std::move(onNews), std::move(onAll), {}};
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
    // Somebody who is no friend any more may ask again at once: so who has gone comes first.
    for (const auto& [kind, shelf] : shelves) {
        if (shelf.onAll) shelf.onAll(IdsOf(corner.Get(kind)));
    }
    for (auto& [kind, shelf] : shelves) {
        const std::map<std::string, std::int64_t> before = std::exchange(shelf.known, {});
        for (const DataNode& one : corner.Get(kind).Items()) {
            const auto [id, moment] = std::pair(one.Get("id").Text(), one.Get("timestamp").Integer());
            shelf.known[id] = moment;
            const auto known = before.find(id);
            if (known == before.end() || known->second != moment) shelf.onNews(one);
        }
    }
}
