#include "foundation/time/DateTime.h"

#include <gmock/gmock.h>

TEST(DateTime, ReadsAndWritesIsoTexts) {
    for (const char* text : {"2024-10-14T03:00:00Z", "2024-02-29T23:59:59.0000001+05:30", "1999-12-31T00:00:00.5-11:00",
                             "0001-01-01T00:00:00", "9999-12-31T23:59:59.9999999Z"}) {
        std::optional<DateTime> date = DateTime::ParseIso(text);
        ASSERT_TRUE(date) << text;
        EXPECT_EQ(date->ToIso(), text);
    }
    for (const char* text :
         {"", "2023-02-29T00:00:00", "2024-10-14", "2024-10-14 03:00:00", "2024-10-14T24:00:00", "2024-10-14T03:00:00+",
          "2024-10-14T03:00:00Zx", "2024-10-14T03:00:00+15:00", "-024-10-14T03:00:00"})
        EXPECT_FALSE(DateTime::ParseIso(text)) << text;
    EXPECT_EQ(DateTime::ParseIso("2024-10-14T03:00:00+02:00"), DateTime(2024, 10, 14, 1));
}

TEST(DateTime, KeepsItsMomentAndKindAsOneNumber) {
    DateTime utc(2024, 7, 1, 12);
    EXPECT_EQ(utc.ToBinaryString(), "5250240338427387904");
    for (const DateTime& date : {utc, utc.ToLocal(), DateTime(), DateTime::UtcNow()}) {
        std::optional<DateTime> again = DateTime::ConvertToDateTime(date.ToBinaryString());
        EXPECT_EQ(again, date);
        EXPECT_EQ(again->GetKind(), date.GetKind());
        EXPECT_EQ(again->ToIso(), date.ToIso());
    }
    for (const char* text : {"", "x", "4611686018427387903", "99999999999999999999"})
        EXPECT_FALSE(DateTime::ConvertToDateTime(text)) << text;
}

TEST(DateTime, CountsOverDays) {
    DateTime date(2024, 2, 28, 23, 30, 0, 7200);
    EXPECT_EQ((date + 86400).ToIso(), "2024-02-29T23:30:00+02:00");
    EXPECT_EQ(date.Date().ToIso(), "2024-02-28T00:00:00+02:00");
    EXPECT_EQ(date.TimeOfDay(), 84600);
    EXPECT_EQ(DateTime(2024, 2, 29) - date, 9000);
    EXPECT_EQ(date + 1e300, DateTime(9999, 12, 31, 23, 59, 59, 7200) + 0.9999999);
}
