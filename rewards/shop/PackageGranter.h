#pragma once

namespace Quillmere {

class ConfigService;
class DailyBonusDataRepository;
class DailyBonusService;
class HardCurrencyService;
class InventoryService;
class PremiumTimeService;
class UIParticleAnimationDataCreationService;
class UIParticleAnimationsDataRepository;
struct ProductInfo;

/// Grants the contents of a package of the shop.
class PackageGranter {
public:
    PackageGranter(const HardCurrencyService& diamonds, const InventoryService& inventory, PremiumTimeService& premium,
                   const DailyBonusService& dailyBonus, DailyBonusDataRepository& cards, const ConfigService& config,
                   UIParticleAnimationsDataRepository& flights,
                   const UIParticleAnimationDataCreationService& flightCreation);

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
    UIParticleAnimationsDataRepository& _flights;
    const UIParticleAnimationDataCreationService& _flightCreation;
};

}
