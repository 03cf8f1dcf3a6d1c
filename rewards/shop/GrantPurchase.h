#pragma once

#include "engine/events/Listener.h"

namespace Quillmere {

class ConfigService;
class DailyBonusDataRepository;
class DailyBonusService;
class HardCurrencyService;
class InventoryService;
class KingdomDataRepository;
class PremiumTimeService;
class Shop;
class Store;
class Transactions;
class UIParticleAnimationDataCreationService;
class UIParticleAnimationsDataRepository;
class VIPAccount;
struct ProductInfo;
struct StoreProduct;
struct UserData;

/// Grants the contents of packages that were paid for or given as gifts. It needs no open screen.
class GrantPurchase : public Listener {
public:
    GrantPurchase(Shop& shop, Store& store, Transactions& transactions, const HardCurrencyService& diamonds,
                  const InventoryService& inventory, PremiumTimeService& premium, const DailyBonusService& dailyBonus,
                  DailyBonusDataRepository& cards, VIPAccount& vip, KingdomDataRepository& kingdom,
                  const ConfigService& config, UIParticleAnimationsDataRepository& flights,
                  const UIParticleAnimationDataCreationService& flightCreation);

    /// Grants payments that were made while no game was loaded.
    void GrantOpenPayments();

private:
    void grantPayment(const StoreProduct& product);
    void grant(const ProductInfo& info) const;
    void grantBonusItems(const ProductInfo& info) const;
    void grantVIPPoints(const ProductInfo& info) const;
    void flyDiamonds(int amount) const;

    Shop& _shop;
    Store& _store;
    Transactions& _transactions;
    const HardCurrencyService& _diamonds;
    const InventoryService& _inventory;
    PremiumTimeService& _premium;
    const DailyBonusService& _dailyBonus;
    DailyBonusDataRepository& _cards;
    VIPAccount& _vip;
    UserData& _user;
    const ConfigService& _config;
    UIParticleAnimationsDataRepository& _flights;
    const UIParticleAnimationDataCreationService& _flightCreation;
};

}
