#include "ui/news/News.h"

#include "core/configuration/TallowbyConfig.h"
#include "engine/device/Log.h"
#include "engine/time/Clock.h"
#include "ui/popups/PopupHandler.h"
#include "ui/texts/Localizer.h"
#include "ui/web/WebLinks.h"

namespace Quillmere {

void News::Construct(NewsService& news, const TallowbyConfig& config, const WebLinks& links, const Localizer& localizer,
                     Preferences& preferences, const Clock& clock) {
    _news = &news;
    _links = &links;
    _preferences = &preferences;
    _clock = &clock;
    _address = news.addressOf(config.newsPageGameId, localizer.Localize("news.language"));
}

void News::openLink() {
    if (!_currentUrl.isEmpty()) _links->open(_currentUrl);
}

void News::close() {
    if (!ShowAgain()) {
        _preferences->write(HiddenOnKey, today());
        _preferences->save();
    }
    PagedNews::close();
}

void News::readPage(const QJsonObject& entry) {
    const QString path = entry["img_path"].toString();
    if (const QUrl picture(_links->resolve(path)); !path.isEmpty() && WebLinks::isWebPage(picture)) _picture = picture;
    _currentUrl = entry["url"].toString();
    _linkText = entry["url_text"].toString();
    if (_linkText == u"null") _linkText.clear();
    emit itemChanged();
}

Routine News::load() {
    try {
        if (_preferences->read(HiddenOnKey) != today()) {
            NewsEntries entries = co_await _news->download(_address);
            setEntries(std::move(entries));
        }
    } catch (const std::runtime_error& error) {
        Log::info(QStringLiteral("Error during download: ") + error.what() + " from " + _address);
    }
    if (PageDatas().isEmpty())
        Destruct();
    else
        container().get<PopupHandler>().RequestDisplayPopup(*this);
}

QString News::today() const { return _clock->utc().toLocalTime().date().toString(Qt::ISODate); }

}
