/*
 * Provides QML with the packages of a shop tab, links to the tabs and the VIP progress. UIShop and
 * VIPProgress recompute their properties when their services raise events, while ShopLink reads
 * the shop once.
 */
#include "rewards/shop/UIShop.h"

#include "rewards/shop/Shop.h"
#include "rewards/shop/VIPAccount.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/views/NavigationService.h"

namespace Quillmere {

void UIShop::Construct(Shop& shop, KingdomDataRepository& kingdom) {
    _shop = &shop;
    _user = &kingdom.Data().UserData;
    shop.OnInitialized.add(this, &UIShop::Show);
    shop.OnPayment.add(*this, [this](const StoreProduct&) { Show(); });
    // The shop may have been ready before this tab was built, and then no event would fill it.
    if (shop.IsInitialized()) Show();
}

void UIShop::Show() {
    const bool isSoldOut = _paymentType == PaymentType::PremiumTime && _user->IsPremiumForeverPurchased;
    const std::vector<ProductInfo> infos = _shop->ProductInfos();
    QList<int> packages;
    // Points into infos, which must stay unchanged until the best offer is chosen.
    std::vector<const ProductInfo*> ordinary;
    for (const ProductInfo& info : infos) {
        if (info.Item.paymentType != _paymentType || isSoldOut) continue;
        // The starter pack skips the sorting, so it stands first whatever its bonusValue, and
        // cannot become the best offer.
        if (!info.IsStarterPack())
            ordinary.push_back(&info);
        else if (!_user->StarterPackPurchased)
            packages << int(info.Package());
    }
    std::ranges::stable_sort(ordinary, {}, [](const ProductInfo* info) { return info->Item.bonusValue; });
    for (const ProductInfo* info : ordinary)
        packages << int(info->Package());
    if (packages == _packages) return;

    _packages = packages;
    // Of equal discounts the first wins, which after the sorting is the smallest package. Without
    // ordinary packages this is the end, hence the check below.
    const auto best =
        std::ranges::max_element(ordinary, {}, [](const ProductInfo* info) { return info->Item.Discount(); });
    if (_paymentType == PaymentType::DiamondPack && best != ordinary.end()) _bestOffer = (*best)->Package();
    emit shown();
}

void ShopLink::Construct(NavigationService& navigation, const Shop& shop) {
    _navigation = &navigation;
    _trial = !shop.ChargesMoney();
    emit constructed();
}

void ShopLink::openPowerUps() { _navigation->OpenShopWithInventoryTab(); }

void ShopLink::openDiamonds() { _navigation->OpenShopWithDiamondTab(); }
void ShopLink::openPremium() { _navigation->OpenShopWithPremiumTab(); }
void ShopLink::openDailyBonusCards() { _navigation->OpenShopWithDailyBonusCardsTab(); }

void VIPProgress::Construct(VIPAccount& vip) {
    _vip = &vip;
    vip.OnPointsChange.add(this, &VIPProgress::update);
    update();
}

void VIPProgress::update() {
    _points = _vip->Points();
    _level = _vip->GetLevelForPoints(_points);
    _target = _vip->PointsForNextLevel();
    // 520 of 1000 points give 0.52; a target of 0 shows a full bar instead of dividing by zero.
    _progress = _target > 0 ? std::clamp(double(_points) / _target, 0., 1.) : 1;
    _maximumReached = _level == _vip->MaxLevel();
    emit changed();
}

}
