#include "online/cloud/store/CloudRates.h"

#include <algorithm>
#include <utility>

#include "online/cloud/store/CloudTopic.h"

void CloudRates::Count(CloudCall& call, const std::string& who, const CloudRate& rate) {
    const CloudRefusal tooOften(429, "he asks too often");
    // A stretch has a number, so it ends also where somebody sets his clock back.
    const long long span = call.now / rate.span;
    int news = 0;
    {
        std::scoped_lock lock(counting);
        if (tallies.size() > 100'000) tallies.clear();
        Tally& tally = tallies[who];
        if (tally.span != span) tally = {span};
        if (tally.isOver) throw tooOften;
        if (++tally.untold < std::max(1, rate.most / 20)) return;
        news = std::exchange(tally.untold, 0);
    }
    call.Change(
        "insert into rates values (:who, :span, :times) on conflict (who) do update set span = excluded.span, times ="
        " excluded.times + case when rates.span = excluded.span then rates.times else 0 end",
        who, span, news);
    int times = 0;
    call.sql << "select times from rates where who = :who", soci::into(times), soci::use(who);
    if (times <= rate.most) return;
    std::scoped_lock lock(counting);
    tallies[who] = {span, 0, true};
    throw tooOften;
}

void CloudRates::Forget(CloudCall& call, const std::string& who) {
    call.Change("delete from rates where who = :who", who);
}
