#include "engine/storage/Folder.h"
#include "server/Endpoint.h"

#include <QJsonDocument>
#include <QRegularExpression>

namespace Quillmere {

namespace {

/// Refuses a segment of the path that could leave the folder when it becomes a file name.
QString plainName(const QString& piece) {
    static const QRegularExpression plain(R"(\A[a-z0-9-]+(\.svg)?\z)");
    if (!plain.match(piece).hasMatch()) throw Refusal(404, "There is nothing here.");
    return piece;
}

QByteArray servedFile(const Folder& folder, const QString& name) {
    if (!folder.has(name)) throw Refusal(404, "There is nothing here.");
    return folder.read(name);
}

/// Puts the body of a page into the frame that all pages share.
HttpAnswer framedPage(const QByteArray& body, const QString& language, const QString& title) {
    QByteArray page = ShippedFolder().read("pages/frame.html");
    page.replace("{language}", language.toUtf8()).replace("{title}", title.toUtf8()).replace("{body}", body);
    return {200, page, "text/html; charset=utf-8"};
}

/// The title that the game shows for this page.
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

/// A sample in place of a page of the maker or of a store. Only the developer's program contains these files.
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
