#include "online/cloud/store/CloudRates.h"

#include <algorithm>
#include <utility>

#include "online/cloud/store/CloudTopic.h"

void CloudRates::Count(CloudCall& call, const std::string& who, const CloudRate& rate, int times) {
    if (!Allows(call, who, rate, times)) throw CloudRefusal(429, "he asks too often");
}

bool CloudRates::Allows(CloudCall& call, const std::string& who, const CloudRate& rate, int more) {
    // All stretches begin at fixed moments, so that servers agree, and nobody waits for years who has set his clock
    // back.
    const long long ends = (call.now / rate.span + 1) * rate.span;
    int news = 0;
    bool forgets = false;
    {
        std::scoped_lock lock(counting);
        if (tallies.size() > 100'000) tallies.clear();
        Tally& tally = tallies[who];
        if (tally.ends != ends) tally = {ends};
        if (tally.isOver) return false;
        tally.untold += more;
        if (tally.untold < std::max(1, rate.most / 20)) return true;
        news = std::exchange(tally.untold, 0);
        forgets = call.now >= forgetsAt;
        if (forgets) forgetsAt = call.now + 3'600'000;
    }
    // A stranger with many addresses would fill the disk with them.
    if (forgets) call.Change(forgetOld, call.now);
    call.Change(
        "insert into tallies values (:who, :ends, :times) on conflict (who) do update set ends = excluded.ends, times ="
        " excluded.times + case when tallies.ends = excluded.ends then tallies.times else 0 end",
        who, ends, news);
    int times = 0;
    call.sql << "select times from tallies where who = :who", soci::into(times), soci::use(who);
    if (times <= rate.most) return true;
    std::scoped_lock lock(counting);
    tallies[who] = {ends, 0, true};
    return false;
}

void CloudRates::TakeBack(const std::string& who) {
    std::scoped_lock lock(counting);
    if (const auto tally = tallies.find(who); tally != tallies.end()) --tally->second.untold;
}
