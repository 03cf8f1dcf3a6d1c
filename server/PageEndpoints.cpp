#include "engine/storage/Folder.h"
#include "server/Endpoint.h"

#include <QJsonDocument>
#include <QRegularExpression>

namespace Quillmere {

namespace {

/// A piece of the path that goes into the name of a file.
QString plainName(const QString& piece) {
    static const QRegularExpression plain(R"(\A[a-z0-9-]+(\.svg)?\z)");
    if (!plain.match(piece).hasMatch()) throw Refusal(404, "There is nothing here.");
    return piece;
}

QByteArray servedFile(const Folder& folder, const QString& name) {
    if (!folder.has(name)) throw Refusal(404, "There is nothing here.");
    return folder.read(name);
}

/// Every page is a body in the one frame that gives it the game's look.
HttpAnswer framedPage(const QByteArray& body, const QString& language, const QString& title) {
    QByteArray page = ShippedFolder().read("pages/frame.html");
    page.replace("{language}", language.toUtf8()).replace("{title}", title.toUtf8()).replace("{body}", body);
    return {200, page, "text/html; charset=utf-8"};
}

/// As the game itself calls the page.
QString titleOf(const QString& page, const QString& language) {
    const QJsonDocument texts = QJsonDocument::fromJson(ShippedFolder().read("texts." + language + ".json"));
    return texts[QString("url%1%2.title").arg(page.at(0).toUpper()).arg(page.sliced(1))].toString();
}

HttpAnswer gamePage(const Call& call) {
    const QString language = plainName(call.path[0]), name = plainName(call.path[1]);
    const QByteArray body = servedFile(ShippedFolder(), "pages/" + language + '/' + name + ".html");
    return framedPage(body, language, titleOf(name, language));
}

HttpAnswer pageIcon(const Call& call) {
    return {200, servedFile(ShippedFolder(), "icons/" + plainName(call.path[0])), "image/svg+xml"};
}

/// Stands in for a page of the maker or of a store. Only the developer's program holds these files.
HttpAnswer samplePage(const QString& name) {
    return framedPage(servedFile(Folder(":/Fernhallow/Devtools/devtools/promotion"), name), "en", "Fernhallow");
}

HttpAnswer sampleStore(const Call&) { return samplePage("store.html"); }
HttpAnswer sampleFeedback(const Call&) { return samplePage("feedback.html"); }
HttpAnswer sampleGames(const Call&) { return samplePage("games.html"); }

constexpr Endpoint pageRows[] = {
    {"GET", "/pages/*/*", Caller::Anyone, gamePage},
    {"GET", "/icons/*", Caller::Anyone, pageIcon},
    {"GET", "/store/*", Caller::Anyone, sampleStore, Served::ForDevelopers},
    {"GET", "/*/app_feedback/*", Caller::Anyone, sampleFeedback, Served::ForDevelopers},
    {"GET", "/promo/index.html", Caller::Anyone, sampleGames, Served::ForDevelopers},
};

}

std::span<const Endpoint> pageEndpoints() { return pageRows; }

}
