#pragma once

#include "ui/news/NewsPopup.h"

#include <QUrl>

namespace Quillmere {

class Clock;
class Localizer;

/// The maker's own news page, with plain texts, a picture and a link. It loads its entries when it is made, and shows
/// itself once it has some, unless the player has hidden it for today.
class News : public PagedNews {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QUrl picture MEMBER _picture NOTIFY itemChanged)
    /// Empty when the entry has no link.
    Q_PROPERTY(QString linkText MEMBER _linkText NOTIFY itemChanged)
public:
    static constexpr auto HiddenOnKey = "news_page_dontshowagain";

    void Construct(NewsService& news, const TallowbyConfig& config, const WebLinks& links, const Localizer& localizer,
                   Preferences& preferences, const Clock& clock);

    Q_INVOKABLE void openLink();
    void close() override;

signals:
    void itemChanged();

protected:
    INJECT(News)
    void started() override { start(load()); }
    void readPage(const QJsonObject& entry) override;

private:
    Routine load();
    QString today() const;

    NewsService* _news = nullptr;
    const WebLinks* _links = nullptr;
    Preferences* _preferences = nullptr;
    const Clock* _clock = nullptr;
    QString _address;
    QUrl _picture;
    QString _linkText, _currentUrl;
};

}
