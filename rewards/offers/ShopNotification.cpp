#include "rewards/offers/ShopNotification.h"

#include "engine/input/Input.h"
#include "production/currencies/CurrencyExchangeService.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/formatting/TimeFormattingService.h"
#include "production/views/SelectedProducer.h"
#include "rewards/offers/BuyProducerUpgradeService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/towns/ProducerData.h"
#include "state/towns/TownData.h"

namespace Quillmere {

void ShopNotification::Construct(TownData& town, KingdomDataRepository& kingdom,
                                 const BuyProducerUpgradeService& upgrades, const CurrencyExchangeService& exchange,
                                 const CurrencyFormattingService& format, const TimeFormattingService& timeFormat,
                                 const Input& input) {
    _input = &input;
    _town = &town;
    _user = &kingdom.Data().UserData;
    _upgrades = &upgrades;
    _exchange = &exchange;
    _format = &format;
    _timeFormat = &timeFormat;
}

void ShopNotification::offer(ContentType type, QQuickItem* button) {
    _producer = selectedProducer(*_town);
    if (!_producer) return;
    show(type, button);
    updateOffer();
}

void ShopNotification::toggle(QQuickItem* button) {
    if (_displayed) return hide();
    _promoted = _user->StarterPackPurchased ? PaymentPackage::DiamondSmall : PaymentPackage::DiamondStarter;
    show(ShopStartPackage, button);
    emit changed();
}

void ShopNotification::show(ContentType type, QQuickItem* button) {
    _type = type;
    _triggerButton = button;
    _displayed = true;
    _remainingTime = _displayTime;
}

void ShopNotification::hide() {
    _producer = nullptr;
    if (std::exchange(_displayed, false)) emit changed();
}

bool ShopNotification::isPressedOutside() const {
    const auto isOutside = [this](QVector2D point) {
        const auto holds = [&](const QQuickItem* item) {
            return item && item->contains(item->mapFromScene(point.toPointF()));
        };
        return !holds(_panel) && !holds(_triggerButton);
    };
    if (_input->mouseButtons().wentDown(Qt::LeftButton)) return isOutside(_input->mousePosition());
    return std::ranges::any_of(_input->touches(), [&](const Touch& touch) {
        return touch.phase == Touch::Phase::Began && isOutside(touch.position);
    });
}

/// The price follows the town in every frame, since a boss town is reset without an event.
void ShopNotification::frame(double seconds) {
    if (!_displayed) return;
    _remainingTime -= seconds;
    _remainingTime <= 0 || isPressedOutside() ? hide() : updateOffer();
}

void ShopNotification::updateOffer() {
    if (!_producer) return;
    if (_type == BuyProducerWorkerLevelWithDiamonds) {
        const double missing = _upgrades->MissingWorkers(*_producer);
        if (missing <= 0) return hide();
        _missing = QString::number(missing, 'f', 0);
        _costs = _exchange->GetDiamondCostsForNextWorkerUpgrade(*_producer);
    } else {
        const double missing = _producer->CurrentProducerCosts - _town->GetCurrency(SoftCurrency::Money);
        if (missing <= 0) return hide();
        const double seconds = _upgrades->SecondsToWarp(*_producer);
        _missing = _format->FormatCurrency(missing, true);
        _time = _timeFormat->FormatTime(seconds);
        _costs = seconds > 0 ? _exchange->CalculateDiamondCostsForTimeWarpTime(seconds) : 0;
    }
    emit changed();
}

void ShopNotification::paid() {
    ProducerData* producer = _producer;
    if (!producer) return;
    hide();
    if (_type == BuyProducerWorkerLevelWithDiamonds)
        _upgrades->BuyWorkerUpgradeWithDiamonds(*producer);
    else
        _upgrades->TimeWarpTillUpgradePossible(*producer);
}

}
