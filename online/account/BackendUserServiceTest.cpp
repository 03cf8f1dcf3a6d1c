/*
 * Checks that a stored account survives new starts and the loss of one of its two places, and what
 * loading and saving report when they fail. The tests drive one simulated device, whose folder
 * they also fill or damage directly before the next load.
 */
#include "online/account/BackendUserService.h"
#include "engine/testing/CapturedLog.h"
#include "online/testing/TestDevice.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct BackendUserServiceTest : testing::Test {
    /// Starts the game and loads the stored account.
    bool load() {
        device.start(1);
        return device.get<BackendUserService>().TryLoad(user());
    }
    BackendUser& user() { return device.get<BackendUser>(); }
    ProtectedPreferences& preferences() { return device.get<ProtectedPreferences>(); }
    bool save(const QString& id, const std::optional<QString>& pin, const QString& token) {
        return device.get<BackendUserService>().SaveUserCredentials(user(), id, pin, token);
    }
    // Builds a token of three parts joined by dots. Only the middle one matters here: for the id 7
    // it is the Base64 form of {"userId":"7"}.
    static QString tokenOf(const QString& id) {
        return "a." + QString(R"({"userId":"%1"})").arg(id).toLatin1().toBase64() + ".b";
    }

    TestDevice device{1};
};

TEST_F(BackendUserServiceTest, anAccountOutlivesTheRunAndOneOfItsTwoPlaces) {
    EXPECT_FALSE(load());
    // An empty PIN counts as a PIN. A missing one makes the save fail, as aFailedWriteIsReported
    // shows.
    EXPECT_TRUE(save("7", "", tokenOf("7")));
    ASSERT_TRUE(load());
    EXPECT_EQ(user().UserId.get(), "7");
    EXPECT_EQ(user().CurrentPin.get(), "");

    // Only the file is left now. Loading from it must also write the preferences again, and the
    // reverse holds for the file below.
    preferences().remove("USER_PIN");
    ASSERT_TRUE(load());
    EXPECT_TRUE(user().IsInitialized());
    EXPECT_TRUE(preferences().has("USER_PIN"));
    device.folder.remove("user.cry");
    EXPECT_TRUE(load());
    EXPECT_TRUE(device.folder.has("user.cry"));
}

TEST_F(BackendUserServiceTest, whatEarlierVersionsLeftInTheClearIsReadAndSealed) {
    device.folder.write("user.cry", R"({"_userId":"7","_currentPin":"1234"})");
    ASSERT_TRUE(load());
    EXPECT_EQ(user().CurrentPin.get(), "1234");
    // Writes the preferences to disk, so that the search below covers what is stored there.
    preferences().save();
    for (const char* file : {"user.cry", "preferences.ini"})
        EXPECT_THAT(device.folder.read(file).toStdString(), Not(HasSubstr("1234"))) << file;
}

// An empty file, an empty id or a missing PIN counts as no account. A value of the wrong type or a
// seal that can't be opened counts as found, yet leaves the user uninitialized.
TEST_F(BackendUserServiceTest, anUnreadableAccountIsNotReplacedByANewOne) {
    const struct {
        const char* file;
        bool found;
        std::string logged;
    } cases[] = {
        {"", false, "warning: Couldn't establish user, file was empty."},
        {R"({"_userId":"","_currentPin":"1"})", false, ""},
        {R"({"_userId":"7"})", false, ""},
        {R"({"_userId":[]})", true, "error: Userdata load failed: "},
        {"sealed:AAAA", true, "error: Userdata load failed: "},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.file);
        device.folder.write("user.cry", test.file);
        CapturedLog log;
        EXPECT_EQ(load(), test.found);
        std::erase_if(log.lines, [](const std::string& line) { return line.starts_with("info"); });
        if (test.logged.empty())
            EXPECT_THAT(log.lines, IsEmpty());
        else
            EXPECT_THAT(log.lines, ElementsAre(HasSubstr(test.logged)));
        EXPECT_FALSE(user().IsInitialized());
    }
}

// A save for 7 with a new PIN but no token keeps the stored token; one for 8 drops it.
TEST_F(BackendUserServiceTest, aTokenStaysWithItsAccount) {
    save("7", "1", tokenOf("7"));
    save("7", "2", {});
    EXPECT_EQ(preferences().read("UserToken"), tokenOf("7"));
    save("8", "1", {});
    EXPECT_FALSE(preferences().has("UserToken"));
}

TEST_F(BackendUserServiceTest, aFailedWriteIsReported) {
    CapturedLog log;
    EXPECT_FALSE(save("7", std::nullopt, {}));
    EXPECT_TRUE(log.lines.empty());
    // A folder that bears the file's name makes the write fail.
    QDir(device.folder.path("user.cry")).mkpath("in the way");
    EXPECT_FALSE(save("7", "1", {}));
    EXPECT_THAT(log.lines, ElementsAre(HasSubstr("error: Userdata save failed: ")));
}

}
}
