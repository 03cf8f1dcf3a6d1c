#include "engine/device/Log.h"
#include "engine/device/DevDebug.h"
#include "engine/testing/CapturedLog.h"

#include <QScopedValueRollback>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

TEST(LogTest, writesThreeLevelsUntilSwitchedOff) {
    CapturedLog log;
    Log::info("Config Loaded");
    Log::warning("\"quoted\"");
    {
        CapturedLog second;
        Log::info("heard there");
        EXPECT_THAT(second.lines, ElementsAre("info: heard there"));
    }
    Log::error("no");
    Log::enable(false);
    Log::error("unheard");
    Log::enable(true);
    EXPECT_THAT(log.lines, ElementsAre("info: Config Loaded", "warning: \"quoted\"", "error: no"));
}

TEST(LogTest, messagesForDevelopersAreMarkedAndCanBeSwitchedOff) {
    CapturedLog log;
    DevDebug::LogWarning("no listener");
    {
        const QScopedValueRollback switchedOff(DevDebug::Enabled, false);
        DevDebug::LogError("unheard");
    }
    ASSERT_EQ(log.lines.size(), 1u);
    EXPECT_THAT(log.lines[0], testing::MatchesRegex("warning: .*\\[DevDebug\\].* no listener"));
}

}
}
