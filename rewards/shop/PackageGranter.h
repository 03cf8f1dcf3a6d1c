#pragma once

namespace Quillmere {

class ConfigService;
class DailyBonusDataRepository;
class DailyBonusService;
class Flights;
class HardCurrencyService;
class InventoryService;
class PremiumTimeService;
struct ProductInfo;

/// Grants the contents of a package of the shop.
class PackageGranter {
public:
    PackageGranter(const HardCurrencyService& diamonds, const InventoryService& inventory, PremiumTimeService& premium,
                   const DailyBonusService& dailyBonus, DailyBonusDataRepository& cards, const ConfigService& config,
                   const Flights& flights);

    void grant(const ProductInfo& info) const;

private:
    void grantBonusItems(const ProductInfo& info) const;
    void flyDiamonds(int amount) const;

    const HardCurrencyService& _diamonds;
    const InventoryService& _inventory;
    PremiumTimeService& _premium;
    const DailyBonusService& _dailyBonus;
    DailyBonusDataRepository& _cards;
    const ConfigService& _config;
    const Flights& _flights;
};

}
