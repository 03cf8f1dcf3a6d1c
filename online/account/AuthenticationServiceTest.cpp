#include "online/account/AuthenticationService.h"
#include "engine/testing/CapturedLog.h"
#include "online/backend/JWTUtil.h"
#include "online/testing/ScriptedServer.h"
#include "online/testing/TestDevice.h"
#include "server/GameServer.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::Contains;
using testing::IsEmpty;

TEST(AuthenticationServiceTest, aNewAccountIsFoundAgainAtTheNextStart) {
    const TemporaryFolder folder;
    const GameServer server({.folder = folder.path("server")});
    TestDevice device(server.port());
    const auto accounts = [&]() -> AuthenticationService& { return device.get<AuthenticationService>(); };
    EXPECT_FALSE(accounts().TryAuthenticate());
    EXPECT_FALSE(accounts().TryAuthenticateWithSocialBackendUser());
    EXPECT_TRUE(device.run(accounts().CreateNewAccount()));
    const QString id = device.get<BackendUser>().UserId;
    EXPECT_EQ(device.get<JWTUtil>().GetTokenData()->userId, id);

    device.start(server.port());
    EXPECT_TRUE(accounts().TryAuthenticate());
    EXPECT_EQ(device.get<BackendUser>().UserId.get(), id);
    EXPECT_EQ(device.run(accounts().IsCurrentUserValid()), LoginOutcome::Accepted);
    EXPECT_EQ(device.run(accounts().IsUserValid(id, "1")).outcome, LoginOutcome::Refused);
    device.get<RequestHandler>().InitializeServer("http://127.0.0.1", 1);
    EXPECT_EQ(device.run(accounts().IsCurrentUserValid()), LoginOutcome::Failed);
}

TEST(AuthenticationServiceTest, aFailedCreationChangesNothing) {
    const struct {
        int status;
        const char* answer;
        const char* logged;
    } cases[] = {
        {500, "", "error: Creating Account failed: 500 Status"},
        {200, R"({"success":false})", "error: Creating Account failed: The backend refused."},
        {200, R"({"success":true,"token":"unreadable","pin":1})",
         "error: Creating Account failed: Couldn't parse token data."},
    };
    for (const auto& test : cases) {
        ScriptedServer server({{test.status, test.answer}});
        TestDevice device(server.serverPort());
        device.get<AuthenticationService>().SetAuthenticatedUser("7", "1", "old");
        const CapturedLog log;
        EXPECT_FALSE(device.run(device.get<AuthenticationService>().CreateNewAccount()));
        EXPECT_THAT(log.lines, Contains(test.logged));
        EXPECT_EQ(device.get<BackendUser>().UserId.get(), "7");
        EXPECT_EQ(device.get<JWTUtil>().GetUserToken(), "old");
    }
}

TEST(AuthenticationServiceTest, theAccountOfThePlatformCanBeAdopted) {
    TestDevice device(1);
    const auto kept = std::make_shared<BackendUser>();
    kept->UserId = "9";
    device.get<SocialUser>().SocialBackendUser = kept;
    EXPECT_FALSE(device.get<AuthenticationService>().TryAuthenticateWithSocialBackendUser()) << "without a PIN";
    kept->CurrentPin = "1";
    EXPECT_TRUE(device.get<AuthenticationService>().TryAuthenticateWithSocialBackendUser());
    EXPECT_EQ(device.get<BackendUser>().UserId.get(), "9");
}

}
}
