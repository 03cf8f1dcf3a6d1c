#include "ui/promotion/RatingHandler.h"

#include "core/configuration/TallowbyConfig.h"
#include "engine/device/Device.h"
#include "engine/scene/Stage.h"
#include "state/features/RatingData.h"
#include "ui/popups/PopupHandler.h"
#include "ui/texts/LanguageHelper.h"
#include "ui/web/WebLinks.h"

namespace Quillmere {

void RatingPopup::selectStar(int index) {
    _starSelectedIndex = std::clamp(index, 0, starCount() - 1);
    emit starsChanged();
}

void RatingPopup::submit() {
    if (isClosing()) return;
    close();
    OnSubmit(_starSelectedIndex + 1);
}

RatingHandler::RatingHandler(const RatingSettings& settings, const TallowbyConfig& config,
                             RatingDataRepository& ratings, ConditionsData& conditions, PopupHandler& popupHandler,
                             const WebLinks& links, const Device& device, Container& container)
    : _settings(settings),
      _config(config),
      _ratings(ratings),
      _popupHandler(popupHandler),
      _links(links),
      _device(device),
      _container(container),
      _watcher(conditions, [this](const QString& condition) { check(condition); }) {}

void RatingHandler::Initialize() {
    if (_config.storeUrl.isEmpty() || _settings.NeverShowRatingPopup || _ratings.Data().AlreadyRated) return;
    _watcher.watch(_settings.RatingShowConditions);
}

void RatingHandler::Show() {
    if (_currentPopup) return;
    _currentPopup = &create<RatingPopup>(_container, "RatingPopupLook.qml");
    _currentPopup->OnSubmit.add(this, &RatingHandler::rate);
    _popupHandler.RequestDisplayPopup(*_currentPopup);
}

void RatingHandler::check(const QString& condition) {
    RatingData& data = _ratings.Data();
    if (data.HandledShowConditions.contains(condition)) return;
    data.HandledShowConditions.append(condition);
    if (!data.AlreadyRated) Show();
}

void RatingHandler::rate(int stars) {
    _ratings.Data().Rating = stars;
    _ratings.Data().AlreadyRated = true;
    _links.open(stars > _settings.BadRating
                    ? _config.StoreUrl(_config.packageAndroid)
                    : _config.FeedBackUrl(LanguageHelper::GetLanguageCode(_device.language.language())));
}

}
