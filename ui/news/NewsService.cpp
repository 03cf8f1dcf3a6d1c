#include "ui/news/NewsService.h"

#include "core/configuration/TallowbyConfig.h"
#include "engine/data/MD5Helper.h"
#include "engine/device/Log.h"
#include "engine/network/HttpClient.h"
#include "ui/web/WebLinks.h"

#include <QJsonArray>
#include <QJsonDocument>

namespace Quillmere {

namespace {

constexpr auto newsPath =
    "/tb_partner/public/index.php?module=API&controller=GameNews&action=getNews&game=%1&language=%2&hash=%3";
constexpr qint64 largestNews = 256 * 1024;

NewsEntries parseNews(const QByteArray& body) {
    const QJsonDocument answer = QJsonDocument::fromJson(body);
    if (!answer.isArray()) throw std::runtime_error("The answer is no list of news.");
    NewsEntries entries;
    for (const QJsonValue& entry : answer.array()) {
        if (!entry.isObject()) throw std::runtime_error("A news entry is no object.");
        entries.append(entry.toObject());
    }
    return entries;
}

}

Async<NewsEntries> NewsService::GetNewsItems() {
    // The entries contain text keys, so the language of the request does not matter.
    const QString address = addressOf(_config.gameId, "de");
    NewsEntries entries = co_await download(address);
    entries.removeIf([this](const QJsonObject& entry) { return _hidden.contains(entry); });
    co_return entries;
}

QString NewsService::addressOf(int gameId, const QString& language) const {
    const QString game = QString::number(gameId);
    const QString hash = MD5Hash::GenerateString(_config.newsSigningWord + game + language);
    return _links.resolve(_config.NewsUrl(_config.testNews)) + QString(newsPath).arg(game, language, hash);
}

Async<NewsEntries> NewsService::download(QString address) {
    const HttpClient::Request request{.url = address, .largestAnswer = largestNews};
    const Task<HttpClient::Answer> asked = _http.ask(request);
    const HttpClient::Answer answer = co_await asked;
    if (!answer.ok()) throw std::runtime_error(answer.error.toStdString());
    Log::info("NEWS form " + address + ": " + QString::fromUtf8(answer.body.left(1000)).simplified());
    co_return parseNews(answer.body);
}

}
