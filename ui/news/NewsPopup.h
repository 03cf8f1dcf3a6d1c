#pragma once

#include "ui/news/NewsService.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

/// A popup that shows news entries one page at a time, with a switch that hides them.
class PagedNews : public PopupViewModel {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QString heading MEMBER _heading NOTIFY pageChanged)
    Q_PROPERTY(QString body MEMBER _body NOTIFY pageChanged)
    Q_PROPERTY(QString pagesText MEMBER _pagesText NOTIFY pageChanged)
    Q_PROPERTY(bool hasPrevious READ hasPrevious NOTIFY pageChanged)
    Q_PROPERTY(bool hasNext READ hasNext NOTIFY pageChanged)
    Q_PROPERTY(bool showAgain MEMBER _showAgain NOTIFY showAgainChanged)
public:
    const NewsEntries& PageDatas() const { return _entries; }
    bool ShowAgain() const { return _showAgain; }
    bool hasPrevious() const { return _pageIndex > 0; }
    bool hasNext() const { return _pageIndex + 1 < _entries.size(); }

    Q_INVOKABLE void next() { turnTo(_pageIndex + 1); }
    Q_INVOKABLE void previous() { turnTo(_pageIndex - 1); }

signals:
    void pageChanged();
    void showAgainChanged();

protected:
    void setEntries(NewsEntries entries);
    /// Reads further members of the entry, before the look is notified.
    virtual void readPage(const QJsonObject& /*entry*/) {}

private:
    void turnTo(qsizetype index);

    NewsEntries _entries;
    qsizetype _pageIndex = 0;
    QString _heading, _body, _pagesText;
    bool _showAgain = true;
};

/// The game's own news. Heading and body are keys of texts.
class NewsPopup : public PagedNews {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(const NewsEntries& entries, NewsService& news);

protected:
    INJECT(NewsPopup)

private:
    void hideIfWanted();

    NewsService* _news = nullptr;
};

}
