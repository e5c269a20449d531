#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "engine/data/Types.h"

// A date with its time of day, as clocks and saves have it. It may know how far its clock is ahead of UTC; one that
// doesn't is taken for UTC where it matters. The default one is the earliest there is: the year 1 begins.
class DateTime {
public:
    enum class Kind { Unspecified, Utc, Local };
    static constexpr std::int64_t ticksPerSecond = 10'000'000;

    constexpr DateTime() = default;
    // What the clocks show that are `offset` seconds ahead of UTC.
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0, int offset = 0);

    // By the device's clock, which the player can change.
    static DateTime UtcNow();
    static DateTime LocalNow();

    // The same moment on other clocks.
    DateTime ToLocal() const;
    DateTime AtOffset(int seconds) const;

    int Year() const;
    int Month() const;
    int Day() const;
    int Hour() const;
    // Seconds since midnight.
    double TimeOfDay() const;
    // Midnight of the same day.
    DateTime Date() const;
    int Offset() const { return offset; }
    Kind GetKind() const { return kind; }
    // Since the year 1 began, by its own clock.
    std::int64_t Ticks() const { return ticks; }

    DateTime operator+(double seconds) const;
    DateTime operator-(double seconds) const { return *this + -seconds; }
    // The next whole multiple of `seconds` by its own clock: 12:00 for 11:47 and an hour.
    DateTime RoundUp(double seconds) const;
    // The seconds between two moments.
    double operator-(const DateTime& earlier) const;
    bool operator==(const DateTime& other) const { return Moment() == other.Moment(); }
    std::strong_ordering operator<=>(const DateTime& other) const { return Moment() <=> other.Moment(); }

    // As JSON files have it: "2024-10-14T03:00:00+02:00", ending in "Z" for UTC.
    std::string ToIso() const;
    static std::optional<DateTime> ParseIso(std::string_view text);
    // As saves keep most dates: one number for the moment and the kind of clock. None for a text that is no date.
    std::string ToBinaryString() const;
    static std::optional<DateTime> ConvertToDateTime(std::string_view text);

private:
    DateTime(std::int64_t ticks, int offset, Kind kind);
    std::int64_t Moment() const { return ticks - offset * ticksPerSecond; }

    std::int64_t ticks = 0;
    int offset = 0;
    Kind kind = Kind::Unspecified;
};

template <>
struct TypeFor<DateTime> : ValueType<DateTime> {
    void Read(const DataNode& from, void* value, Reader& reader) const override;
    DataNode Write(const void* value) const override;
};
