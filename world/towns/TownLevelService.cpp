#include "world/towns/TownLevelService.h"

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/templates/TemplateRepositories.h"
#include "engine/device/DevDebug.h"
#include "production/currencies/HardCurrencyService.h"
#include "production/currencies/SoftCurrencyService.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <cmath>

namespace Quillmere {
namespace {

/// The share of missing glory that counts as a rounding error.
constexpr double Goodwill = 1e-9;

/// A bound that no player reaches. Without it, levels with constant costs could be bought in an almost endless loop.
constexpr int HighestLevel = 10'000;

}

TownLevelService::TownLevelService(const ConfigService& config, const SoftCurrencyService& currencies,
                                   const HardCurrencyService& diamonds, const MessagingService& messages,
                                   const TownTemplateRepository& templates,
                                   const UnlockConditionsTemplateRepository& gates, KingdomDataRepository& kingdom)
    : _config(config),
      _currencies(currencies),
      _diamonds(diamonds),
      _messages(messages),
      _templates(templates),
      _gates(gates),
      _kingdom(kingdom.Data()) {}

void TownLevelService::CheckLevelUp(TownData& town) const {
    if (!town.TownBuildData->Built) return;
    const double glory = town.GetCurrency(SoftCurrency::Glory);
    const int former = town.Level;
    int level = former;
    double spent = 0;
    double money = 0;
    double workers = 0;
    double diamonds = 0;
    while (level < HighestLevel) {
        const double cost = _config.TownLayoutGloryToLevel(town, level);
        if (!(cost > 0 && cost <= glory - spent)) break;
        spent += cost;
        ++level;
        money += _config.TownLayoutMoneyGained(town, level);
        workers += _config.TownLayoutWorkersGained(town, level);
        diamonds += _config.TownLayoutDiamondsGained(town, level);
    }
    if (level == former) return;

    if (!_currencies.RequestCurrency(town, SoftCurrency::Glory, spent))
        return DevDebug::LogError("Requesting Glory for town level up failed");
    _currencies.AddCurrency(town, SoftCurrency::Money, money);
    _currencies.AddCurrency(town, SoftCurrency::Worker, workers);
    _diamonds.AddHardCurrency(diamonds);
    town.Level = level;
    addTownBuildingCurrency(town, _config.TownBuildingCurrencyForLevel() * (level - former));
    _messages.Broadcast(TownEvents::TownLevelChanged, town);
}

void TownLevelService::InitTownLevel(TownData& town) const {
    if (!town.TownBuildData->Built) return;
    deriveLevel(town);
    CheckLevelUp(town);
    // The record must state the full price of the level, for otherwise the next start would find too little again and
    // pay the level's gains once more.
    double& spent = town.TotalSpentCurrencies[SoftCurrency::Glory];
    spent = std::max(spent, gloryUpTo(town, town.Level));
}

void TownLevelService::deriveLevel(TownData& town) const {
    double& totalSpent = town.TotalSpentCurrencies[SoftCurrency::Glory];
    double paid = 0;
    double tolerance = 0;
    int level = 0;
    for (double spent = std::ceil(totalSpent); spent >= 0 && level < HighestLevel;) {
        const double cost = _config.TownLayoutGloryToLevel(town, level);
        if (!(cost > 0)) break;
        tolerance = cost * Goodwill;
        if (spent + tolerance >= cost) {
            ++level;
            paid += cost;
        }
        spent -= cost - tolerance;
    }
    // An unreachable level is a damaged value, and the paid glory cannot be derived from it.
    const int former = town.Level >= 0 && town.Level <= HighestLevel ? town.Level : level;
    const double lost = gloryUpTo(town, former) - paid;
    if (lost > 0 && lost >= tolerance) {
        town.SetCurrency(SoftCurrency::Glory, town.GetCurrency(SoftCurrency::Glory) + lost);
        totalSpent -= lost;
    }
    applyAdditionalLevelCurrencyAward(town, former, level);
    town.Level = level;
}

/// The glory that all levels up to this one cost.
double TownLevelService::gloryUpTo(const TownData& town, int level) const {
    double glory = 0;
    for (int i = 0; i < level; ++i)
        glory += _config.TownLayoutGloryToLevel(town, i);
    return glory;
}

/// Pays the gains of levels that the town gets because they have become cheaper, but without the diamonds.
void TownLevelService::applyAdditionalLevelCurrencyAward(TownData& town, int former, int level) const {
    if (former >= level) return;
    double money = 0;
    double workers = 0;
    for (int gained = former + 1; gained <= level; ++gained) {
        money += _config.TownLayoutMoneyGained(town, gained);
        workers += _config.TownLayoutWorkersGained(town, gained);
    }
    _currencies.AddCurrency(town, SoftCurrency::Worker, workers);
    _currencies.AddCurrency(town, SoftCurrency::Money, money);
    addTownBuildingCurrency(town, _config.TownBuildingCurrencyForLevel() * (level - former));
}

void TownLevelService::addTownBuildingCurrency(const TownData& town, double amount) const {
    if (_templates.GetTemplateOfLocation(town.LocationID)->BossTownType != BossTownType::Unset) return;
    if (_gates.isOpen(UnlockConditionType::BuildMaterial)) _kingdom.TownBuildCurrencyAmount += amount;
}

}
