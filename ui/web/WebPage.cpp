#include "ui/web/WebPage.h"

#include "engine/scene/Stage.h"
#include "ui/web/WebLinks.h"

namespace Quillmere {

namespace {

constexpr QStringView bridgePath = u"/bridge/";

QUrl documentOf(const QUrl& url) { return url.adjusted(QUrl::RemoveQuery | QUrl::RemoveFragment); }
QUrl originOf(const QUrl& url) { return documentOf(url).adjusted(QUrl::RemovePath); }

QString scriptLiteral(const QString& text) {
    QString literal;
    for (const QChar character : text) {
        const bool isPlain = character.isLetterOrNumber() || QStringView(u".,_-").contains(character);
        literal += isPlain ? QString(character) : QString("\\u%1").arg(uint(character.unicode()), 4, 16, QChar('0'));
    }
    return '\'' + literal + '\'';
}

}

void WebPage::Construct(const Settings& settings, const WebLinks& links) {
    _links = &links;
    _address = settings.address;
    _titleKey = settings.titleKey;
    _bridged = settings.bridged;
    emit constructed();
}

void WebPage::call(const char* function, const QString& argument) {
    emit scriptWanted(QString(function) + '(' + scriptLiteral(argument) + ')');
}

bool WebPage::navigate(const QUrl& target, bool isMainFrame) {
    if (isDoomed(this) || !WebLinks::isWebPage(target)) return false;
    if (!_bridged) return true;
    // A bridged page may not load frames, for a frame could send messages in its name.
    return isMainFrame && navigateBridged(target);
}

bool WebPage::navigateBridged(const QUrl& target) {
    if (documentOf(target) == documentOf(_address)) return true;
    if (!target.path().startsWith(bridgePath))
        _links->open(target.toString(QUrl::FullyEncoded));
    else if (originOf(target) == originOf(_address))
        OnMessage(target.path().sliced(bridgePath.size()), QUrlQuery(target));
    return false;
}

void WebPage::loadEnded(bool succeeded, const QString& error) {
    _failed = !succeeded;
    emit failedChanged();
    OnLoadComplete(succeeded ? QString() : error.isEmpty() ? "unknown" : error);
}

void WebPage::close() {
    if (isDoomed(this)) return;
    stage().frames().destroy(object());
    OnClosed();
}

}
