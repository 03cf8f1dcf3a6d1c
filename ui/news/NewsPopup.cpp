#include "ui/news/NewsPopup.h"

#include "engine/device/Log.h"

namespace Quillmere {

namespace {

QString newsMember(const QJsonObject& entry, const QString& member) {
    if (!entry.contains(member)) Log::error("The news entry has no " + member + '!');
    return entry[member].toString();
}

}

void PagedNews::setEntries(NewsEntries entries) {
    _entries = std::move(entries);
    turnTo(0);
}

void PagedNews::turnTo(qsizetype index) {
    if (index < 0 || index >= _entries.size()) return;
    _pageIndex = index;
    _heading = newsMember(_entries[index], "heading");
    _body = newsMember(_entries[index], "text");
    _pagesText = QString("%1 / %2").arg(index + 1).arg(_entries.size());
    readPage(_entries[index]);
    emit pageChanged();
}

void NewsPopup::Construct(const NewsEntries& entries, NewsService& news) {
    _news = &news;
    setEntries(entries);
    OnDestruct.add(this, &NewsPopup::hideIfWanted);
}

void NewsPopup::hideIfWanted() {
    if (ShowAgain()) return;
    for (const QJsonObject& entry : PageDatas())
        _news->SetDontShowAgainTill(entry);
}

}
