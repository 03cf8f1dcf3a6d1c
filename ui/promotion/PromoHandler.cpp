#include "ui/promotion/PromoHandler.h"

#include "core/configuration/TallowbyConfig.h"
#include "engine/device/Device.h"
#include "engine/random/Random.h"
#include "engine/scene/Stage.h"
#include "ui/popups/PopupHandler.h"
#include "ui/texts/LanguageHelper.h"
#include "ui/texts/Localizer.h"
#include "ui/web/WebLinks.h"

#include <QFile>

namespace Quillmere {

namespace {

/// The picture in the player's language, or else in English. Empty when there is neither.
QUrl promoPicture(const PromoSettings& settings, const QString& name, const QLocale& locale) {
    const QString own = LanguageHelper::GetLanguageCode(locale.language()).toLower();
    for (const QString& language : {own, QString(Localizer::FallbackLanguage)}) {
        const QString file = QString(":%1/Promo/%2/%3").arg(settings.pictures, language, name);
        if (QFile::exists(file)) return "qrc" + file;
    }
    return {};
}

}

void PromoPopup::Construct(const PromoData& game, const PromoSettings& settings, const TallowbyConfig& config,
                           const Device& device, const WebLinks& links) {
    _links = &links;
    _storePage = config.StoreUrl(game.storeURL);
    _color = QColor(game.backgroundColor);
    _image = promoPicture(settings, game.imageName, device.language);
    emit constructed();
}

void PromoPopup::open() {
    if (isClosing()) return;
    close();
    _links->open(_storePage);
}

PromoHandler::PromoHandler(const PromoSettings& settings, const TallowbyConfig& config, ConditionsData& conditions,
                           PopupHandler& popupHandler, Random& random, Container& container)
    : _settings(settings),
      _config(config),
      _popupHandler(popupHandler),
      _random(random),
      _container(container),
      _watcher(conditions, [this](const QString&) { Show(); }) {}

void PromoHandler::Show() {
    const std::vector<PromoData>& games = _settings.promoData;
    if (_currentPopup || games.empty() || _config.storeUrl.isEmpty()) return;
    const PromoData& game = games[std::size_t(_random.fraction() * double(games.size()))];
    _currentPopup = &create<PromoPopup>(_container, "PromoPopupLook.qml", nullptr, PromoData(game));
    _popupHandler.RequestDisplayPopup(*_currentPopup);
}

}
