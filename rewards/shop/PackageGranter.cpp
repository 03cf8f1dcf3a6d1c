#include "rewards/shop/PackageGranter.h"

#include "core/configuration/Config.h"
#include "production/currencies/HardCurrencyService.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "rewards/dailybonus/DailyBonusService.h"
#include "rewards/inventory/InventoryService.h"
#include "rewards/shop/ProductInfo.h"
#include "state/ConfigService.h"
#include "ui/flights/Flights.h"

namespace Quillmere {

PackageGranter::PackageGranter(const HardCurrencyService& diamonds, const InventoryService& inventory,
                               PremiumTimeService& premium, const DailyBonusService& dailyBonus,
                               DailyBonusDataRepository& cards, const ConfigService& config, const Flights& flights)
    : _diamonds(diamonds),
      _inventory(inventory),
      _premium(premium),
      _dailyBonus(dailyBonus),
      _cards(cards),
      _config(config),
      _flights(flights) {}

void PackageGranter::grant(const ProductInfo& info) const {
    const int amount = info.Item.bonusValue;
    switch (info.Item.paymentType) {
    case PaymentType::DiamondPack:
        grantBonusItems(info);
        _diamonds.AddHardCurrency(amount);
        return guarded([&] { flyDiamonds(amount); });
    case PaymentType::PremiumTime:
        // at() throws for a package that is missing in the configuration, before anything is granted.
        if (_premium.IsPremiumForeverPurchased())
            _diamonds.AddHardCurrency(_config.Config().premiumConfig.premiumPackageToDiamonds.at(info.ID()));
        else
            _premium.GrantBonus(float(amount));
        return grantBonusItems(info);
    case PaymentType::DailyBonusCard:
        return _dailyBonus.AddBoughtDailyBonusCardDatas(_cards.Data(), amount);
    }
}

void PackageGranter::grantBonusItems(const ProductInfo& info) const {
    for (const BonusItem& bonus : info.Item.bonusItems)
        _inventory.Add(bonus.item, bonus.count);
}

void PackageGranter::flyDiamonds(int amount) const {
    UIParticleAnimationTemplate flight;
    flight.particle = "diamond";
    flight.particleLifetime = 0.4;
    flight.endPosition = ScreenPositionKey::TownDiamondsAmountIcon;
    _flights.fly(&flight, amount, {.type = UIParticleType::MenuParticle});
}

}
