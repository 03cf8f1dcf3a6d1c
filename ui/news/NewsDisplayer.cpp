#include "ui/news/NewsDisplayer.h"

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "engine/data/EnumNames.h"
#include "engine/device/Log.h"
#include "engine/scene/Stage.h"
#include "ui/news/NewsPopup.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void NewsDisplayer::Construct(NewsService& news, PopupHandler& popupHandler,
                              const UnlockConditionsTemplateRepository& gates) {
    _news = &news;
    _popupHandler = &popupHandler;
    _gates = &gates;
}

void NewsDisplayer::started() {
    if (_gate == UnlockConditionType::Unset || _gates->isOpen(_gate)) start(display());
}

bool NewsDisplayer::isOutdated(const QJsonObject& entry) const {
    const auto gate = enumValue<UnlockConditionType>(entry["until"].toString());
    return gate && _gates->isOpen(*gate);
}

Routine NewsDisplayer::display() {
    co_await seconds(displayDelay);
    NewsEntries entries;
    try {
        entries = co_await _news->GetNewsItems();
    } catch (const std::runtime_error& error) {
        Log::info(QStringLiteral("Failed to load news. Error: ") + error.what());
    }
    entries.removeIf([this](const QJsonObject& entry) { return isOutdated(entry); });
    if (entries.isEmpty()) co_return;
    _popupHandler->RequestDisplayPopup(
        create<NewsPopup>(container(), "NewsPopupLook.qml", nullptr, std::move(entries)));
}

}
