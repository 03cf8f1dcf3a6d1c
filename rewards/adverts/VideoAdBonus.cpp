#include "rewards/adverts/VideoAdBonus.h"

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "production/formatting/TimeFormattingService.h"
#include "production/model/ProductionBonusService.h"
#include "rewards/adverts/AdButton.h"
#include "state/ConfigService.h"
#include "ui/notifications/NotificationsData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

#include <cmath>

namespace Quillmere {

void VideoAdBonusNotifier::Initialize() {
    _gate = _gates.whenOpen(UnlockConditionType::VideoAdProductionBonusNotification, [this] {
        _notifications.AddDisplayRequestedNotification(
            std::make_shared<NotificationData>(NotificationData{.Type = NotificationType::VideoAdBonus,
                                                                .Activate = [this] { openPopup(); },
                                                                .Look = "VideoAdBonusNotification.qml"}));
    });
}

void VideoAdBonusNotifier::openPopup() { _popupHandler.RequestDisplayPopup(_popups.CreateVideoAdBonusPopup()); }

void ProductionBonusTimer::Construct(ProductionBonusService& bonus, const TimeFormattingService& format) {
    _bonus = &bonus;
    _format = &format;
    _factor = QString::number(bonus.ValueIfBonusActive);
    _hours = QString::number(bonus.BonusTime / 3600);
    bonus.OnBonusTimeExtended.add(*this, [this](const auto&, const auto&) {
        update();
        emit extended();
    });
    update();
}

void ProductionBonusTimer::update() {
    constexpr float lastSeconds = 60;
    const float left = _bonus->BonusDuration();
    const int wholeSeconds = int(std::ceil(left)), usesLeft = std::max(0, _bonus->RemainingUses());
    if (wholeSeconds == _wholeSeconds && usesLeft == _usesLeft) return;
    _wholeSeconds = wholeSeconds;
    _usesLeft = usesLeft;
    _running = left > 0;
    _ending = _running && left <= lastSeconds;
    _timeLeft = _format->FormatTime(left, true);
    emit changed();
}

void VideoAdBonusPopup::Construct(ProductionBonusService& bonus, const ConfigService& config) {
    _bonus = &bonus;
    _diamondCosts = config.ProductionDiamondCostsForAdBonus();
    emit changed();
}

void VideoAdBonusPopup::created() {
    findBelow<AdButton>(object())->AddAdActions([bonus = _bonus, popup = Ref(this)] {
        if (!bonus->GrantBonus() || !popup) return;
        popup->_received = true;
        emit popup->changed();
    });
}

PopupViewModel& PopupCreationService::CreateVideoAdBonusPopup() { return make("VideoAdBonusPopupLook.qml"); }

}
