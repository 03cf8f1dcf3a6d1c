#pragma once

#include "engine/data/OrderedMap.h"
#include "engine/events/Listener.h"

#include <QString>

namespace Quillmere {

class CouponModule;
class DailyBonusDataRepository;
class DailyBonusService;
class HardCurrencyService;
class ModuleManager;
class RewardService;
class Transactions;
struct Device;
struct TallowbyConfig;

/// Grants the packages of coupons, each once and with no window open, and leads to the support page.
class CouponRedeemer : public Listener {
public:
    CouponRedeemer(CouponModule& module, ModuleManager& modules, Transactions& transactions,
                   const HardCurrencyService& diamonds, const RewardService& rewards,
                   const DailyBonusService& dailyBonus, DailyBonusDataRepository& cards, const TallowbyConfig& config,
                   const Device& device);
    ~CouponRedeemer();

    void Initialize();

    /// An entry that is unknown or out of range is logged and skipped.
    void RedeemCouponPackage(const OrderedMap<QString, double>& package) const;

    /// The signed address for an error report. Empty when the game has no support site.
    QString TicketAddress() const;
    void OpenTicket() const;

private:
    bool redeem(const QString& kind, double amount) const;

    CouponModule& _module;
    ModuleManager& _modules;
    const HardCurrencyService& _diamonds;
    const RewardService& _rewards;
    const DailyBonusService& _dailyBonus;
    DailyBonusDataRepository& _cards;
    const TallowbyConfig& _config;
    const Device& _device;
};

}
