/*
 * Pays out the packages of successful coupons and builds the link to the support page. The
 * constructor subscribes to the module before Initialize resumes open claims, so that their
 * answers find a listener. Each package is handled as a transaction under its claim, and each
 * entry goes through redeem to the service for its kind.
 */
#include "rewards/coupons/CouponRedeemer.h"

#include "core/configuration/TallowbyConfig.h"
#include "engine/data/MD5Helper.h"
#include "engine/device/Device.h"
#include "engine/events/Guard.h"
#include "production/currencies/HardCurrencyService.h"
#include "rewards/coupons/CouponModule.h"
#include "rewards/dailybonus/DailyBonusService.h"
#include "rewards/granting/RewardService.h"
#include "ui/texts/LanguageHelper.h"

#include <QUrl>
#include <cmath>

namespace Quillmere {

CouponRedeemer::CouponRedeemer(CouponModule& module, ModuleManager& modules, Transactions& transactions,
                               const HardCurrencyService& diamonds, const RewardService& rewards,
                               const DailyBonusService& dailyBonus, DailyBonusDataRepository& cards,
                               const TallowbyConfig& config, const Device& device)
    : _module(module),
      _modules(modules),
      _diamonds(diamonds),
      _rewards(rewards),
      _dailyBonus(dailyBonus),
      _cards(cards),
      _config(config),
      _device(device) {
    modules.RegisterModule(module);
    module.CouponRedeemable.add(*this, [this, &transactions](const QString& claim, const auto& package) {
        // The claim is copied into the closing function, which therefore does not depend on the
        // event's argument staying alive.
        transactions.settle(
            claim, [&] { RedeemCouponPackage(package); }, [this, claim] { _module.CloseClaim(claim); });
    });
}

CouponRedeemer::~CouponRedeemer() { _modules.UnregisterModule<CouponModule>(); }

void CouponRedeemer::Initialize() { _module.ResumeClaims(); }

void CouponRedeemer::RedeemCouponPackage(const OrderedMap<QString, double>& package) const {
    // Each entry is guarded by itself, so that one that throws does not cost the player the rest
    // of the package.
    for (const auto& entry : package)
        guarded([&] {
            if (!redeem(entry.first, entry.second)) Log::info("Not Redeeming " + entry.first);
        });
}

bool CouponRedeemer::redeem(const QString& kind, double amount) const {
    constexpr double secondsOfDay = 24 * 60 * 60;
    // An entry counts only with a positive amount up to the limit of its kind. Zero, negative
    // amounts and NaN fail the comparison and end in the final else, as unknown kinds do.
    const auto is = [&](const char* name, double most) { return kind == name && amount > 0 && amount <= most; };
    if (is("HardCurrency", 1e9))
        _diamonds.AddHardCurrency(amount);
    else if (is("Premium", 20'000))
        _rewards.ClaimReward(RewardType::PremiumTime, std::trunc(amount * secondsOfDay));
    else if (is("Blueprint", 1000))
        _rewards.ClaimReward(RewardType::ProducerCardFragment, amount);
    else if (is("BuildingMaterial", 1e9))
        _rewards.ClaimReward(RewardType::BuildingMaterial, amount);
    else if (is("DailyBonusCard", 100))
        _dailyBonus.AddBoughtDailyBonusCardDatas(_cards.Data(), int(std::nearbyint(amount)));
    else
        return false;
    return true;
}

QString CouponRedeemer::TicketAddress() const {
    // Without a support page the address is empty.
    if (_config.supportUrl.isEmpty()) return {};
    const QString language = LanguageHelper::GetLanguageCode(_device.language.language());
    const QString user = QString::number(TallowbyConfig::UserID(_device.installationId));
    const QString game = QString::number(_config.gameId), server = "1";
    // The hash joins its values as language, user, game, server, which is not the order of the
    // query. It uses them before percent encoding, so a change to one of them must reach both
    // places.
    const std::pair<const char*, QString> parameters[] = {
        {"lang", language},
        {"game", game},
        {"server", server},
        {"user", user},
        {"hash", MD5Hash::GenerateString(_config.supportSigningWord + language + user + game + server)},
        {"isApp", _device.isHandheld ? "1" : ""},
        {"devicetype", _device.isHandheld ? "Handheld" : "Desktop"},
        {"osversion", _device.system},
        {"clientversion", _device.version},
        {"userlevel", "0"},
    };
    QStringList query;
    // Empty values are left out altogether: on a desktop the query has no isApp, rather than an
    // empty one.
    for (const auto& [name, value] : parameters)
        if (!value.isEmpty()) query << QString(name) + '=' + QUrl::toPercentEncoding(value);
    return _config.supportUrl + "index.php?" + query.join('&');
}

void CouponRedeemer::OpenTicket() const { _device.openLink(TicketAddress()); }

}
