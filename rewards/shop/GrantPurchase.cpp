#include "rewards/shop/GrantPurchase.h"

#include "core/configuration/Config.h"
#include "production/currencies/HardCurrencyService.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "rewards/dailybonus/DailyBonusService.h"
#include "rewards/inventory/InventoryService.h"
#include "rewards/shop/Shop.h"
#include "rewards/shop/Transactions.h"
#include "rewards/shop/VIPAccount.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/flights/UIParticleAnimationsDataRepository.h"

#include <limits>

namespace Quillmere {

GrantPurchase::GrantPurchase(Shop& shop, Store& store, Transactions& transactions, const HardCurrencyService& diamonds,
                             const InventoryService& inventory, PremiumTimeService& premium,
                             const DailyBonusService& dailyBonus, DailyBonusDataRepository& cards, VIPAccount& vip,
                             KingdomDataRepository& kingdom, const ConfigService& config,
                             UIParticleAnimationsDataRepository& flights,
                             const UIParticleAnimationDataCreationService& flightCreation)
    : _shop(shop),
      _store(store),
      _transactions(transactions),
      _diamonds(diamonds),
      _inventory(inventory),
      _premium(premium),
      _dailyBonus(dailyBonus),
      _cards(cards),
      _vip(vip),
      _user(kingdom.Data().UserData),
      _config(config),
      _flights(flights),
      _flightCreation(flightCreation) {
    shop.OnGift.add(this, &GrantPurchase::grant);
    store.paid.add(this, &GrantPurchase::grantPayment);
    store.ready.add(this, &GrantPurchase::GrantOpenPayments);
}

void GrantPurchase::GrantOpenPayments() {
    if (!_store.isReady()) return;
    for (const StoreProduct& product : _store.openPayments())
        grantPayment(product);
}

/// Grants a payment. One that fails is logged and stays open, so that a later version of the game can grant it.
void GrantPurchase::grantPayment(const StoreProduct& product) {
    const auto grantAll = [&] {
        const ProductInfo info = _shop.ProductInfoOf(product.id);
        grant(info);
        _user.StarterPackPurchased |= info.IsStarterPack();
        _user.IsPremiumForeverPurchased |= info.IsPremiumForever();
        guarded([&] { grantVIPPoints(info); });
    };
    const auto confirm = [this, id = product.transactionId] { _store.confirm(id); };
    guarded([&] {
        if (_transactions.settle(product.transactionId, grantAll, confirm)) _shop.OnPayment(product);
    });
}

void GrantPurchase::grant(const ProductInfo& info) const {
    const int amount = info.Item.bonusValue;
    switch (info.Item.paymentType) {
    case PaymentType::DiamondPack:
        grantBonusItems(info);
        _diamonds.AddHardCurrency(amount);
        return guarded([&] { flyDiamonds(amount); });
    case PaymentType::PremiumTime:
        // A package that the configuration lacks throws here, before anything is given.
        if (_premium.IsPremiumForeverPurchased())
            _diamonds.AddHardCurrency(_config.Config().premiumConfig.premiumPackageToDiamonds.at(info.ID()));
        else
            _premium.GrantBonus(float(amount));
        return grantBonusItems(info);
    case PaymentType::DailyBonusCard:
        return _dailyBonus.AddBoughtDailyBonusCardDatas(_cards.Data(), amount);
    }
}

void GrantPurchase::grantBonusItems(const ProductInfo& info) const {
    for (const BonusItem& bonus : info.Item.bonusItems)
        _inventory.Add(bonus.item, bonus.count);
}

void GrantPurchase::grantVIPPoints(const ProductInfo& info) const {
    const int* points = _config.Config().vipConfig.vIPPointsForPackages.find(info.ID());
    if (!points) return Log::warning("No VIP points are configured for " + info.ID());
    _vip.SetPoints(int(std::min<qint64>(qint64(_vip.Points()) + *points, std::numeric_limits<int>::max())));
}

void GrantPurchase::flyDiamonds(int amount) const {
    UIParticleAnimationTemplate flight;
    flight.particle = "diamond";
    flight.particleLifetime = 0.4;
    flight.endPosition = ScreenPositionKey::TownDiamondsAmountIcon;
    if (_flightCreation.CanCreate(flight))
        _flights.PushAnimationData(_flightCreation.Create(&flight, amount, UIParticleType::MenuParticle));
}

}
