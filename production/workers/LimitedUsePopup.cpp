#include "production/workers/LimitedUsePopup.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "production/workers/DailyUses.h"
#include "state/ConfigService.h"
#include "state/features/ManagerUseData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void LimitedUsePopup::askFor(const ManagerUse& use, const DailyUses& dailyUses) {
    _use.emplace(use);
    _dailyUses = &dailyUses;
}

void LimitedUsePopup::update() {
    if (const int level = _dailyUses->Level(); std::exchange(_vipLevel, level) != level) emit offerChanged();
    const Offer now = offer(_dailyUses->GetUses(_usageType) - _use->UseData.Uses());
    if (std::exchange(_offer, now) != now) emit offerChanged();
}

void LimitedUsePopup::submit() {
    if (isClosing()) return;
    StartOutAnimation();
    use();
}

void LimitedUsePopup::close() {
    if (isClosing()) return;
    OnCancel();
    StartOutAnimation();
}

void UseManagerPopup::askFor(const ManagerUse& use, const DailyUses& dailyUses, const ConfigService& config) {
    LimitedUsePopup::askFor(use, dailyUses);
    _config = &config;
}

LimitedUsePopup::Offer UseManagerPopup::offer(int usesLeft) const {
    return usesLeft > 0 ? Offer{usesLeft, 0} : Offer{0, _config->ManagerUsesCosts(-usesLeft)};
}

void UseManagerPopup::use() {
    const bool isLastOfTheDay = usesLeft() == 1;
    LimitedUsePopup::use();
    const auto& vip = container().get<DailyUses>();
    if (!isLastOfTheDay || vip.Level() == vip.MaxLevel()) return;
    PopupViewModel& advice = container().get<PopupCreationService>().CreateIncreaseVIPLevelForMoreUsesPopup();
    container().get<PopupHandler>().RequestDisplayPopup(advice);
}

void UsePowerUpPopup::askFor(const PowerUpUse& use, const DailyUses& dailyUses, const MessagingService& messages) {
    LimitedUsePopup::askFor(use, dailyUses);
    _messages = &messages;
    _diamondCosts = use.DiamondCosts;
    _closeOnShopLoad = use.CloseOnShopLoad;
}

void UsePowerUpPopup::use() {
    LimitedUsePopup::use();
    _messages->Broadcast(GeneralEvents::PopupCollectButtonTaped);
}

void UsePowerUpPopup::buyFailed() {
    if (_closeOnShopLoad) close();
}

}
