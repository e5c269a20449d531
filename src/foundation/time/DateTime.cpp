#include "foundation/time/DateTime.h"

#include <time.h>

#include <charconv>
#include <chrono>
#include <cmath>

#include "engine/app/Clock.h"
#include "engine/data/Parsing.h"

using namespace std::chrono;

namespace {

constexpr std::int64_t ticksPerDay = 86400 * DateTime::ticksPerSecond;
constexpr sys_days firstDay = year(1) / 1 / 1;
constexpr std::int64_t unixStart = (sys_days() - firstDay).count() * ticksPerDay;
constexpr std::int64_t end = (sys_days(year(10000) / 1 / 1) - firstDay).count() * ticksPerDay;

// In a binary date the moment takes the lower bits, and the kind the upper two.
constexpr std::int64_t momentBits = (std::int64_t(1) << 62) - 1;

year_month_day Day(std::int64_t ticks) {
    return firstDay + days(ticks / ticksPerDay);
}

// How far the device's clocks were, or will be, ahead of UTC.
int DeviceOffset(std::int64_t moment) {
    time_t seconds = (moment - unixStart) / DateTime::ticksPerSecond;
    tm local{};
    return localtime_r(&seconds, &local) ? static_cast<int>(local.tm_gmtoff) : 0;
}

// Takes a number of exactly that many digits off the text.
bool TakeNumber(std::string_view& text, std::size_t digits, int& number) {
    if (text.size() < digits || text[0] == '-') return false;
    auto [stop, error] = std::from_chars(text.data(), text.data() + digits, number);
    if (error != std::errc() || stop != text.data() + digits) return false;
    text.remove_prefix(digits);
    return true;
}

bool Take(std::string_view& text, char letter) {
    if (!text.starts_with(letter)) return false;
    text.remove_prefix(1);
    return true;
}

}  // namespace

DateTime::DateTime(std::int64_t ticks, int offset, Kind kind)
    : ticks(std::clamp<std::int64_t>(ticks, 0, end - 1)), offset(offset), kind(kind) {}

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, int offset)
    : DateTime((sys_days(std::chrono::year(year) / month / day) - firstDay).count() * ticksPerDay +
                   (hour * 3600 + minute * 60 + second) * ticksPerSecond,
               offset, offset == 0 ? Kind::Utc : Kind::Local) {}

DateTime DateTime::UtcNow() {
    auto sinceUnixStart = Clock::UtcNow().time_since_epoch();
    return {unixStart + duration_cast<duration<std::int64_t, std::ratio<1, ticksPerSecond>>>(sinceUnixStart).count(), 0,
            Kind::Utc};
}
DateTime DateTime::LocalNow() {
    return UtcNow().ToLocal();
}
DateTime DateTime::ToLocal() const {
    return AtOffset(DeviceOffset(Moment()));
}
DateTime DateTime::AtOffset(int seconds) const {
    return {Moment() + seconds * ticksPerSecond, seconds, Kind::Local};
}

int DateTime::Year() const {
    return static_cast<int>(::Day(ticks).year());
}
int DateTime::Month() const {
    return static_cast<int>(static_cast<unsigned>(::Day(ticks).month()));
}
int DateTime::Day() const {
    return static_cast<int>(static_cast<unsigned>(::Day(ticks).day()));
}
int DateTime::Hour() const {
    return static_cast<int>(ticks % ticksPerDay / (3600 * ticksPerSecond));
}
double DateTime::TimeOfDay() const {
    return double(ticks % ticksPerDay) / ticksPerSecond;
}
DateTime DateTime::Date() const {
    return {ticks - ticks % ticksPerDay, offset, kind};
}

DateTime DateTime::operator+(double seconds) const {
    // No two dates are farther apart, and no more fits a tick count.
    double most = double(end / ticksPerSecond);
    double bounded = std::isnan(seconds) ? 0 : std::clamp(seconds, -most, most);
    return {ticks + std::llround(bounded * ticksPerSecond), offset, kind};
}
DateTime DateTime::RoundUp(double seconds) const {
    std::int64_t step = std::llround(seconds * ticksPerSecond);
    return {(ticks + step - 1) / step * step, offset, kind};
}
double DateTime::operator-(const DateTime& earlier) const {
    return double(Moment() - earlier.Moment()) / ticksPerSecond;
}

std::string DateTime::ToIso() const {
    int second = static_cast<int>(ticks / ticksPerSecond % 86400);
    std::string text = fmt::format("{:04}-{:02}-{:02}T{:02}:{:02}:{:02}", Year(), Month(), Day(), second / 3600,
                                   second / 60 % 60, second % 60);
    if (std::int64_t fraction = ticks % ticksPerSecond) {
        text += fmt::format(".{:07}", fraction);
        text.erase(text.find_last_not_of('0') + 1);
    }
    if (kind == Kind::Utc) text += 'Z';
    if (kind == Kind::Local) {
        int minutes = std::abs(offset) / 60;
        text += fmt::format("{}{:02}:{:02}", offset < 0 ? '-' : '+', minutes / 60, minutes % 60);
    }
    return text;
}

std::optional<DateTime> DateTime::ParseIso(std::string_view text) {
    int year, month, day, hour, minute, second;
    bool whole = TakeNumber(text, 4, year) && Take(text, '-') && TakeNumber(text, 2, month) && Take(text, '-') &&
                 TakeNumber(text, 2, day) && Take(text, 'T') && TakeNumber(text, 2, hour) && Take(text, ':') &&
                 TakeNumber(text, 2, minute) && Take(text, ':') && TakeNumber(text, 2, second);
    if (!whole || year < 1 || !(std::chrono::year(year) / month / day).ok()) return {};
    if (hour > 23 || minute > 59 || second > 59) return {};

    DateTime date(year, month, day, hour, minute, second);
    if (Take(text, '.')) {
        std::int64_t worth = ticksPerSecond / 10;
        for (int digit; worth > 0 && TakeNumber(text, 1, digit); worth /= 10) date.ticks += digit * worth;
    }
    if (text.empty()) return DateTime(date.ticks, 0, Kind::Unspecified);
    if (text == "Z") return date;
    int sign = text[0] == '-' ? -1 : 1;
    if (!Take(text, '+') && !Take(text, '-')) return {};
    if (!TakeNumber(text, 2, hour) || !Take(text, ':') || !TakeNumber(text, 2, minute)) return {};
    if (!text.empty() || hour > 14 || minute > 59) return {};
    return DateTime(date.ticks, sign * (hour * 3600 + minute * 60), Kind::Local);
}

std::string DateTime::ToBinaryString() const {
    std::int64_t moment = (kind == Kind::Local ? Moment() : ticks) & momentBits;
    return std::to_string(static_cast<std::int64_t>(static_cast<std::uint64_t>(kind) << 62) | moment);
}

std::optional<DateTime> DateTime::ConvertToDateTime(std::string_view text) {
    std::optional<std::int64_t> number = ParseNumber<std::int64_t>(text);
    if (!number) return {};
    std::int64_t binary = *number;
    // Both upper bits stand for a local date too, in the hour that a clock shows twice.
    Kind kind = std::min(static_cast<Kind>(static_cast<std::uint64_t>(binary) >> 62), Kind::Local);
    std::int64_t moment = binary & momentBits;
    // Where the clocks are ahead, the first day begins before it does in UTC.
    if (kind == Kind::Local && moment > momentBits - ticksPerDay) moment -= momentBits + 1;
    if (moment >= end) return {};
    return kind == Kind::Local ? DateTime(moment, 0, Kind::Utc).ToLocal() : DateTime(moment, 0, kind);
}

void TypeFor<DateTime>::Read(const DataNode& from, void* value, Reader& reader) const {
    if (std::optional<DateTime> date = DateTime::ParseIso(from.Text()))
        *static_cast<DateTime*>(value) = *date;
    else
        reader.Error(from, "a date belongs here, as \"2024-10-14T03:00:00Z\"");
}

DataNode TypeFor<DateTime>::Write(const void* value) const {
    return static_cast<const DateTime*>(value)->ToIso();
}
