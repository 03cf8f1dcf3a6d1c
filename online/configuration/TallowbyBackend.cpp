/*
 * Builds the addresses of the configuration service, sends the requests and turns failed answers
 * into exceptions. Reading goes through getRequest(), writing through SetConfig(), and both hand
 * the answer to bodyOf(), which returns the body or throws.
 */
#include "online/configuration/TallowbyBackend.h"

#include "engine/device/Device.h"
#include "engine/device/Log.h"

#include <QJsonDocument>

namespace Quillmere {

QString TallowbyBackend::GetConfigUrl(const Version& version) const {
    // All three texts go in with one arg() call, so a percent sign with a digit inside one of them
    // is not taken for a place marker.
    return QStringLiteral("%1/api/project/%2/config/Config/%3")
        .arg(_settings.liveUrl, _config.apiKey, version.ToString());
}

QString TallowbyBackend::GetMetaUrl(const Version& version) const {
    return QStringLiteral("%1/api/project/get/%2/config/%3/meta")
        .arg(_settings.liveUrl, _config.apiKey, version.ToString());
}

QString TallowbyBackend::GetVersionsUrl() const {
    // Minutes are left out, so the address stays the same within one UTC hour and changes with the
    // next.
    const QString hour = _clock.utc().toString("$yyyyMd-H");
    return QStringLiteral("%1/api/project/%2/versions%3").arg(_settings.liveUrl, _config.apiKey, hour);
}

Async<QByteArray> TallowbyBackend::getRequest(QString url) const {
    // The request is made outside of the co_await expression, in which GCC 12 would destroy the texts in the braces
    // twice.
    const auto request = _http.ask({.url = url, .timeout = std::chrono::seconds(_settings.timeOut)});
    const HttpClient::Answer answer = co_await request;
    // Stored before bodyOf(), which throws on a failed answer; otherwise LastStatus() would still
    // tell the status of an earlier request.
    _lastStatus = answer.status;
    co_return bodyOf(answer);
}

Async<QByteArray> TallowbyBackend::SetConfig(Version version, QByteArray data, QString writeKey) const {
    HttpClient::Request request{
        .url = SetConfigUrl(), .method = "POST", .timeout = std::chrono::seconds(_settings.timeOut)};
    // Percent encoding keeps an ampersand in the data from ending the form field: it is sent as
    // %26.
    request.body =
        "configName=Config&data=" + data.toPercentEncoding() + "&versionNumber=" + version.ToString().toUtf8();
    request.headers.emplace_back("Content-Type", "application/x-www-form-urlencoded");
    request.headers.emplace_back("apikey", writeKey.toUtf8());
    co_return bodyOf(co_await _http.ask(request));
}

QByteArray TallowbyBackend::bodyOf(const HttpClient::Answer& answer) {
    if (!answer.ok()) {
        Log::error("request.isHttpError " + answer.error);
        // The service's own error text is preferred. If the body is not JSON or has no such text,
        // answer.error is used. A status of 0 is reported as a network error, any other as an HTTP
        // error.
        const QString reason = QJsonDocument::fromJson(answer.body)["error"].toString(answer.error);
        throw Failure(answer.status ? Error::HTTPError : Error::NetworkError, reason);
    }
    Log::info("request.isDone " + answer.body.left(LongestInLog));
    return answer.body;
}

void TallowbyBackend::OpenMarket() const {
    if (!_config.storeUrl.isEmpty()) _device.openLink(_config.StoreUrl(_config.packageAndroid));
}

}
