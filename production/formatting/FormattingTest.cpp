#include "production/formatting/CurrencyFormattingService.h"
#include "production/formatting/TimeFormattingService.h"
#include "ui/texts/Localizer.h"

#include <gtest/gtest.h>
#include <limits>

namespace Quillmere {
namespace {

struct FormattingTest : testing::Test {
    Localizer english{QLocale::English};
};

TEST_F(FormattingTest, showsAmountsInThreeDigits) {
    const CurrencyFormattingService format(english);
    constexpr double infinite = std::numeric_limits<double>::infinity();
    const struct {
        double amount;
        const char *cut, *roundedUp;
    } cases[] = {
        {0, "0", "0"},
        {-0.5, "0", "0"},
        {12.7, "12", "12"},
        {99999, "99999", "99999"},
        {-9999, "-9999", "-9999"},
        {-12345, "-12K", "-12K"},
        {100000, "100K", "100K"},
        {123456, "123K", "124K"},
        {999500, "999K", "1.00M"},
        {999999, "999K", "1.00M"},
        {1234567, "1.23M", "1.24M"},
        {12345678, "12.3M", "12.4M"},
        {1234567890, "1.23M2", "1.24M2"},
        {1.5e15, "1.50M4", "1.50M4"},
        {1.1e23, "110M6", "110M6"},
        {99999999999999984, "100M4", "100M4"},
        {infinite, "∞", "∞"},
        {-infinite, "-∞", "-∞"},
    };
    for (const auto& [amount, cut, roundedUp] : cases) {
        EXPECT_EQ(format.FormatCurrency(amount), cut) << amount;
        EXPECT_EQ(format.FormatCurrency(amount, true), roundedUp) << amount;
    }
    const Localizer german(QLocale::German);
    EXPECT_EQ(CurrencyFormattingService(german).FormatCurrency(1234567), "1,23M");
}

TEST_F(FormattingTest, estimatesFromAbove) {
    const CurrencyFormattingService format(english);
    const std::pair<double, const char*> cases[] = {
        {7, "10"}, {12, "15"}, {500, "1K"}, {1500, "5K"}, {12345, "15K"}, {123456, "1M"}, {1234567, "5M"},
    };
    for (const auto& [amount, text] : cases)
        EXPECT_EQ(format.FormatAsInt(amount), text) << amount;
}

TEST_F(FormattingTest, countsDown) {
    const TimeFormattingService format(english);
    const struct {
        double seconds;
        const char *text, *withHours;
    } cases[] = {
        {9.9, "00:09", "00:00:09"},          {75, "01:15", "00:01:15"},
        {-65, "-01:05", "-00:01:05"},        {3725, "01:02:05", "01:02:05"},
        {86400, "01:00:00", "01:00:00:00"},  {93784, "01:02:03:04", "01:02:03:04"},
        {604800, "07:00:00", "07:00:00:00"}, {8.5 * 86400, "> 8 days", "> 8 days"},
    };
    for (const auto& [seconds, text, withHours] : cases) {
        EXPECT_EQ(format.FormatTime(seconds), text) << seconds;
        EXPECT_EQ(format.FormatTime(seconds, true), withHours) << seconds;
    }
    EXPECT_EQ(format.FormatTime(std::chrono::days(100)), "100:00:00");
}

TEST(TimeUnitsTest, aSpanHasALargestUnitAndPartsOfTheClock) {
    using namespace std::chrono_literals;
    using Time = TimeFormattingService;
    const std::pair<Time::Span, Time::DateTimeUnit> largest[] = {
        {-1h, Time::Undefined}, {999ms, Time::Millisecond}, {60s, Time::Minute},    {167h, Time::Day},
        {30 * 24h, Time::Week}, {365 * 24h, Time::Month},   {366 * 24h, Time::Year}};
    for (const auto& [span, unit] : largest)
        EXPECT_EQ(Time::GetLargestDateTimeUnit(span), unit) << span.count();
    EXPECT_EQ(Time::ToDays(172799), 1);

    const auto span = 25h + 5min + 7s + 250ms;
    EXPECT_EQ(Time::Format(span, Time::Day | Time::Hour | Time::Minute), "01:05");
    EXPECT_EQ(Time::Format(span, Time::Hour | Time::Second), "0107");
    EXPECT_EQ(Time::Format(span, Time::Second | Time::Millisecond), "07:250");
}

}
}
