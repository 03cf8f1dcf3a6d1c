#include "server/ServerInUse.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/TemporaryFolder.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

TEST(ServerInUseTest, isTheGamesOwnUnlessAnotherIsNamed) {
    const TemporaryFolder folder;
    Preferences preferences(folder);
    EXPECT_TRUE(ServerInUse(preferences, {folder.path("server")}).url().startsWith("http://127.0.0.1:"));
    preferences.write("server", "http://127.0.0.1:7070");
    EXPECT_EQ(ServerInUse(preferences, {folder.path("server")}).url(), "http://127.0.0.1:7070");
}

TEST(ServerInUseTest, withoutAPlaceForItsDataTheGameIsToldSo) {
    const TemporaryFolder folder;
    folder.write("server", "a file in the way");
    const CapturedLog log;
    EXPECT_EQ(ServerInUse(Preferences(folder), {folder.path("server")}).url(), "");
    EXPECT_THAT(log.lines, ElementsAre(HasSubstr("error: The game's own server cannot start: ")));
}

}
}
