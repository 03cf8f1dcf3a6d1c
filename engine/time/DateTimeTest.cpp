#include "engine/time/DateTime.h"

#include <cmath>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(DateTimeTest, hasTheFormsOfRecordsAndOfTheBackend) {
    const struct {
        const char* text;
        double unixMilliseconds;
        qint64 binary;
    } cases[] = {
        {"0001-01-01T00:00:00.0000000", -62135596800000, 0},
        {"1970-01-01T00:00:00.0000000Z", 0, 5233041986427387904},
        {"2024-01-01T00:00:00.0000000Z", 1704067200000, 5250082658427387904},
    };
    for (const auto& [text, unixMilliseconds, binary] : cases) {
        const DateTime moment = DateTime::fromText(text).value();
        EXPECT_EQ(moment, DateTime::fromUnixMilliseconds(unixMilliseconds)) << text;
        EXPECT_EQ(moment.unixMilliseconds(), unixMilliseconds);
        EXPECT_EQ(moment.toText(), text);
        EXPECT_EQ(moment.toBinary(), binary) << text;
        EXPECT_EQ(DateTime::fromBinary(binary), moment) << text;
    }
}

TEST(DateTimeTest, readsEveryOffsetAndFraction) {
    const auto moment = DateTime::fromText("2024-02-29T23:30:01.1234567Z");
    for (const char* text :
         {"2024-03-01T01:00:01.1234567+01:30", "2024-02-29 23:30:01.1234567", "2024-02-29T20:30:01.1234567-03:00"})
        EXPECT_EQ(DateTime::fromText(text), moment) << text;
    EXPECT_EQ(moment->toText(), "2024-02-29T23:30:01.1234567Z");
    EXPECT_EQ(DateTime::fromText("1960-02-29T23:30:01.9999Z")->toText(), "1960-02-29T23:30:01.9999000Z");
    for (const char* text : {"", "2023-02-29T00:00:00Z", "2024-01-01T24:00:00Z", "2024-01-01", "2024-01-01T00:00:00ZZ"})
        EXPECT_FALSE(DateTime::fromText(text)) << text;
}

TEST(DateTimeTest, isCalculatedWith) {
    const DateTime start(QDateTime({2024, 1, 1}, {0, 0}, Qt::UTC));
    EXPECT_EQ(start + std::chrono::days(366), *DateTime::fromText("2025-01-01T00:00:00Z"));
    EXPECT_EQ(totalSeconds(start.addSeconds(0.25) - start), 0.25);
    EXPECT_LT(start - std::chrono::milliseconds(1), start);
}

TEST(DateTimeTest, staysInTheYearsThatRecordsCanHold) {
    const DateTime start(QDateTime({2024, 1, 1}, {0, 0}, Qt::UTC));
    for (const double seconds : {1e12, 1e300, HUGE_VAL})
        for (const DateTime moment : {start.addSeconds(seconds), DateTime::fromUnixMilliseconds(seconds * 1000)})
            EXPECT_EQ(moment.toText(), "9999-12-31T23:59:59.9999999Z") << seconds;
    EXPECT_EQ(start.addSeconds(-HUGE_VAL), DateTime());
    EXPECT_EQ(start.addSeconds(std::nan("")), start);
}

}
}
