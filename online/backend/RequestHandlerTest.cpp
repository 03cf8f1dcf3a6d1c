#include "engine/testing/CapturedLog.h"
#include "online/account/BackendUserService.h"
#include "online/backend/AuthService.h"
#include "online/backend/TimeBackend.h"
#include "online/backend/WWWHeaders.h"
#include "online/testing/ScriptedServer.h"
#include "online/testing/TestDevice.h"

#include <QElapsedTimer>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

constexpr auto loginRequest =
    R"(POST /user/login [{"userId":"7","pin":"1234","socialContext":null,"data":null,"#type":"BackendService.LoginRequest"}])";

/// The request of a player with an account, and the error it ends with. The code is -1 when it succeeds.
RequestError call(TestDevice& device, RequestHandler::Caller caller) {
    try {
        device.run(device.get<RequestHandler>().ExecuteGetCall<GetTimeResponse>("/x", "?a=1", caller));
        return RequestError({}, -1);
    } catch (const RequestError& error) {
        return error;
    }
}

struct CallCase {
    const char* what;
    const char* token;
    RequestHandler::Caller caller;
    std::vector<std::pair<int, QByteArray>> answers;
    RequestError outcome;
    std::vector<std::string> requests;
};

TEST(RequestHandlerTest, everyCallEndsInOneAnswerOrOneError) {
    const QByteArray good = R"({"success":true,"time":1})";
    const QByteArray login = R"({"success":true,"token":"new","pin":1234})";
    const RequestError success({}, -1);
    const auto server = [](qint64 code, const QByteArray& body = {}) {
        return RequestError(QStringLiteral("%1 Status").arg(code), code, RequestError::NetworkError, body);
    };
    const auto unreadable = RequestError("The answer cannot be read.", 0, RequestError::InternalError);
    const std::string plain = "GET /x?a=1", old = "GET /x?a=1 Bearer old", renewed = "GET /x?a=1 Bearer new";

    const CallCase cases[] = {
        {"accepted", "old", RequestHandler::Player, {{200, good}}, success, {old}},
        {"anybody's call has no token", "old", RequestHandler::Anybody, {{200, good}}, success, {plain}},
        {"no token yet", "", RequestHandler::Player, {{200, login}, {200, good}}, success, {loginRequest, renewed}},
        {"expired token",
         "old",
         RequestHandler::Player,
         {{401, ""}, {200, login}, {200, good}},
         success,
         {old, loginRequest, renewed}},
        {"refused twice",
         "old",
         RequestHandler::Player,
         {{401, ""}, {200, login}, {401, "again"}},
         server(401, "again"),
         {old, loginRequest, renewed}},
        {"login refused",
         "old",
         RequestHandler::Player,
         {{401, ""}, {401, "wrong PIN"}},
         server(401, "wrong PIN"),
         {old, loginRequest}},
        {"anybody is refused for good", "old", RequestHandler::Anybody, {{401, ""}}, server(401), {plain}},
        {"server error", "old", RequestHandler::Player, {{500, "ouch"}}, server(500, "ouch"), {old}},
        {"reported failure",
         "old",
         RequestHandler::Player,
         {{200, R"({"success":false,"error":"No."})"}},
         RequestError("No."),
         {old}},
        {"failure without a text",
         "old",
         RequestHandler::Player,
         {{200, R"({"success": false,"error":"No."})"}},
         success,
         {old}},
        {"failure with something else",
         "old",
         RequestHandler::Player,
         {{200, R"({"success":false,"error":{}})"}},
         unreadable,
         {old}},
        {"no JSON", "old", RequestHandler::Player, {{200, "<html>"}}, unreadable, {old}},
        {"another answer", "old", RequestHandler::Player, {{200, R"({"time":"late"})"}}, unreadable, {old}},
        {"empty", "old", RequestHandler::Player, {{200, ""}}, unreadable, {old}},
    };
    for (const CallCase& test : cases) {
        SCOPED_TRACE(test.what);
        ScriptedServer server(test.answers);
        TestDevice device(server.serverPort());
        device.get<BackendUserService>().SaveUserCredentials(device.get<BackendUser>(), "7", "1234", test.token);

        const RequestError outcome = call(device, test.caller);
        EXPECT_EQ(outcome.responsCode, test.outcome.responsCode);
        EXPECT_EQ(outcome.message, test.outcome.message);
        EXPECT_EQ(outcome.errorType, test.outcome.errorType);
        EXPECT_EQ(outcome.body, test.outcome.body);
        EXPECT_EQ(server.requests, test.requests);
    }
}

TEST(RequestHandlerTest, aServerThatIsNotThereIsAnErrorWithoutStatus) {
    TestDevice device(1);
    const RequestError error = call(device, RequestHandler::Anybody);
    EXPECT_EQ(error.responsCode, 0);
    EXPECT_EQ(error.errorType, RequestError::HTTPError);
    device.get<RequestHandler>().InitializeServer({}, 0);
    EXPECT_EQ(call(device, RequestHandler::Anybody).errorType, RequestError::InternalError);
}

TEST(RequestHandlerTest, anAddressWithoutPortIsUsedAsItIs) {
    ScriptedServer server({{200, R"({"success":true,"time":1})"}});
    TestDevice device(-1);
    device.get<RequestHandler>().InitializeServer(QStringLiteral("http://127.0.0.1:%1/game").arg(server.serverPort()),
                                                  -1);
    EXPECT_EQ(device.run(device.get<TimeBackend>().GetTime()).time, 1);
    EXPECT_THAT(server.requests, ElementsAre("GET /game/time"));
}

TEST(RequestHandlerTest, theLogTellsWhatWasSentButNoCredentials) {
    ScriptedServer server(
        {{200, R"({"success":true,"token":"SECRET","pin":987654})"}, {200, R"({"success":true,"pin":"987654"})"}});
    TestDevice device(server.serverPort());
    const CapturedLog log;
    device.run(device.get<AuthService>().LoginUser("7", "987654"));
    device.run(device.get<AuthService>().GetPin());
    EXPECT_THAT(log.lines, Contains(HasSubstr("Send to: http://127.0.0.1")));
    EXPECT_THAT(log.lines, Not(Contains(HasSubstr("SECRET"))));
    EXPECT_THAT(log.lines, Not(Contains(HasSubstr("987654"))));
}

TEST(RequestHandlerTest, aSilentServerHoldsTheGameForTwoSeconds) {
    QTcpServer silent;
    silent.listen(QHostAddress::LocalHost);
    TestDevice device(silent.serverPort());
    device.get<JWTUtil>().SaveUserToken("token");
    QElapsedTimer time;
    time.start();
    EXPECT_FALSE(device.get<RequestHandler>().ExecuteSendAndForgetPostCall("/x", {}, "{}", RequestHandler::Player));
    EXPECT_GE(time.elapsed(), 1900);
    EXPECT_LT(time.elapsed(), 4000);
}

TEST(RequestHandlerTest, theTokenTellsWhoseItIs) {
    TestDevice device(1);
    const auto payload = [](const QByteArray& json) { return QString("head." + json.toBase64() + ".tail"); };
    const std::pair<QString, std::optional<QString>> cases[] = {
        {"", std::nullopt},
        {"unreadable", std::nullopt},
        {payload(R"({"iat":5})"), std::nullopt},
        {payload(R"({"userId":"12"})"), "12"},
    };
    for (const auto& [token, owner] : cases) {
        device.get<JWTUtil>().SaveUserToken(token);
        EXPECT_EQ(device.get<AuthService>().GetUserId(), owner) << qPrintable(token);
    }
}

TEST(RequestHandlerTest, headersAreAddedToTheTableOfTheCaller) {
    WWWHeaders::Table headers{{"Accept", "*/*"}};
    WWWHeaders::AddCookieHeader(WWWHeaders::AddAuthorizationHeader(headers, "Aladdin", "open sesame"), "a=b");
    EXPECT_THAT(headers, ElementsAre(std::pair("Accept", "*/*"),
                                     std::pair("Authorization", "Basic QWxhZGRpbjpvcGVuIHNlc2FtZQ=="),
                                     std::pair("Cookie", "a=b")));
}

TEST(RequestHandlerTest, tokensAreReadWithoutTheirPadding) {
    const QByteArray payload = R"({"userId":"12","iat":5,"exp":6,"x":""})";
    const QString token = "head." + payload.toBase64(QByteArray::OmitTrailingEquals) + ".tail";
    EXPECT_EQ(JWTUtil::GetTokenData(token)->ToString(), "userId: 12 iat: 5 exp: 6 locale: ");
    for (const char* broken : {"", "x", "a.b", "a.e30", "a.%%%.c", "a.W10.c"})
        EXPECT_FALSE(JWTUtil::GetTokenData(QString(broken))) << broken;
}

}
}
