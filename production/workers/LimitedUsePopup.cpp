#include "production/workers/LimitedUsePopup.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "progression/vip/VIPService.h"
#include "state/ConfigService.h"
#include "state/ManagerUseData.h"

namespace Quillmere {

void LimitedUsePopup::askFor(const ManagerUse& use, const VIPService& vip) {
    _use.emplace(use);
    _vip = &vip;
    _vipLevel = vip.Level();
}

void LimitedUsePopup::update() {
    const Offer now = offer(_vip->GetUses(_usageType) - _use->UseData.Uses());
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

void UseManagerPopup::askFor(const ManagerUse& use, const VIPService& vip, const ConfigService& config) {
    LimitedUsePopup::askFor(use, vip);
    _config = &config;
}

LimitedUsePopup::Offer UseManagerPopup::offer(int usesLeft) const {
    return usesLeft > 0 ? Offer{usesLeft, 0} : Offer{0, _config->ManagerUsesCosts(-usesLeft)};
}

void UsePowerUpPopup::askFor(const PowerUpUse& use, const VIPService& vip, const MessagingService& messages) {
    LimitedUsePopup::askFor(use, vip);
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
