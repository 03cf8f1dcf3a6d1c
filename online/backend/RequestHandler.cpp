#include "online/backend/RequestHandler.h"

#include "online/account/BackendUser.h"
#include "online/backend/AuthService.h"

namespace Quillmere {

using namespace std::chrono_literals;

namespace {

constexpr auto Timeout = 5s, SendAndForgetTimeout = 2s;

constexpr std::array RequestTypeNames{"Get", "Post", "Delete", "Put"};

const QString NoToken = "User not Authenticated, create UserToken by calling LoginUser-method";

struct ErrorResponse : BaseResponse {
    QString error;

    DESCRIBE(error, success)
};

/// Prepares a text for the log: credentials are left out, and long texts such as saved games are cut.
QString forLog(const QString& text) {
    constexpr qsizetype longest = 400;
    if (text.contains("\"pin\"") || text.contains("\"token\"")) return "(credentials)";
    return text.size() > longest ? text.first(longest) + "..." : text;
}

/// The text of the answer. Throws the error that the backend has reported.
QString textOf(const HttpClient::Answer& answer) {
    const QString text = QString::fromUtf8(answer.body);
    if (!answer.ok()) {
        const auto type = answer.status ? RequestError::NetworkError : RequestError::HTTPError;
        Log::info("Error : " + answer.error + "\nbody:" + forLog(text));
        throw RequestError(answer.error, answer.status, type, text);
    }
    Log::info("Success : " + forLog(text));
    if (text.contains("\"success\":false") && text.contains("error"))
        throw RequestDeclined(readAnswer<ErrorResponse>(text).error);
    return text;
}

}

void RequestHandler::InitializeServer(const QString& url, int port) {
    _url = url;
    _port = port;
    Log::info(QStringLiteral("RequestHandler - Server Url %1 Port %2").arg(url).arg(port));
}

Async<QString> RequestHandler::answer(Call call) {
    try {
        co_return co_await attempt(call);
    } catch (const RequestError& error) {
        if (call.caller == Anybody || error.responsCode != 401) throw;
        Log::info("Call failed, not authenticated. " + error.message);
    }
    AuthService accounts(*this, _token);
    const LoginResponse login = co_await accounts.LoginUser(_user.UserId, _user.CurrentPin.get().value_or(QString()));
    if (!login.success) throw RequestError("The login was refused.", 401);
    Log::info("Authentication succeeded.");
    co_return co_await attempt(call);
}

Async<QString> RequestHandler::attempt(Call call) {
    if (!call.body.isEmpty()) Log::info("ValidateWithServer " + forLog(call.body));
    HttpClient::Request request = prepare(call);
    request.timeout = Timeout;
    Log::info("Send to: " + request.url + "|" + RequestTypeNames[call.type]);
    const HttpClient::Answer answer = co_await _http.ask(request);
    _lastStatus = answer.status;
    co_return textOf(answer);
}

bool RequestHandler::ExecuteSendAndForgetPostCall(const QString& path, const QString& pathParams,
                                                  const QString& dataJsonStr, Caller caller, const Headers& headers) {
    try {
        Log::info("ValidateWithServer (send and forget) " + forLog(dataJsonStr));
        HttpClient::Request request = prepare({Post, path, pathParams, dataJsonStr, caller, headers});
        request.timeout = SendAndForgetTimeout;
        Log::info("Sending web request " + request.url);
        const HttpClient::Answer answer = _http.askAndWait(request);
        Log::info("Finished sending request. url " + request.url + " | method POST");
        return readAnswer<BaseResponse>(textOf(answer)).success;
    } catch (const std::exception& error) {
        Log::error(error.what());
        return false;
    }
}

HttpClient::Request RequestHandler::prepare(const Call& call) const {
    HttpClient::Request request{.url = getServiceUrl(call),
                                .method = QByteArray(RequestTypeNames[call.type]).toUpper(),
                                .headers = call.headers};
    if (!call.body.isEmpty()) {
        Log::info("Data JSON " + forLog(call.body));
        request.body = call.body.toUtf8();
        request.headers.emplace_back("Content-Type", "application/json");
    } else if (call.type == Post || call.type == Put) {
        request.body = request.method;
    }
    if (call.caller == Player) {
        if (!_token.IsUsterTokenAvailable()) throw RequestError(NoToken, 401);
        request.headers.emplace_back("Authorization", "Bearer " + _token.GetUserToken().toLatin1());
    }
    return request;
}

QString RequestHandler::getServiceUrl(const Call& call) const {
    if (!Initialized()) throw RequestError("getServiceUrl | url is not set!", 0, RequestError::InternalError);
    const QString port = _port < 0 ? QString() : ":" + QString::number(_port);
    return _url + port + call.path + call.pathParams;
}

}
