#pragma once

namespace Quillmere {

class ConfigService;
class HardCurrencyService;
class KingdomData;
class KingdomDataRepository;
class MessagingService;
class SoftCurrencyService;
class TownData;
class TownTemplateRepository;
class UnlockConditionsTemplateRepository;

/// Raises the levels of towns, which are bought with glory. Every level pays money, workers, diamonds and building
/// material.
class TownLevelService {
public:
    TownLevelService(const ConfigService& config, const SoftCurrencyService& currencies,
                     const HardCurrencyService& diamonds, const MessagingService& messages,
                     const TownTemplateRepository& templates, const UnlockConditionsTemplateRepository& gates,
                     KingdomDataRepository& kingdom);

    /// Raises a built town as far as its glory reaches.
    void CheckLevelUp(TownData& town) const;
    /// Recomputes the level at the start of the game, for an update may have changed the prices of levels: the level is
    /// derived from the glory spent so far. A town that would lose levels gets their price back, and rises again.
    void InitTownLevel(TownData& town) const;

private:
    void deriveLevel(TownData& town) const;
    double gloryUpTo(const TownData& town, int level) const;
    void addTownBuildingCurrency(const TownData& town, double amount) const;
    void applyAdditionalLevelCurrencyAward(TownData& town, int former, int level) const;

    const ConfigService& _config;
    const SoftCurrencyService& _currencies;
    const HardCurrencyService& _diamonds;
    const MessagingService& _messages;
    const TownTemplateRepository& _templates;
    const UnlockConditionsTemplateRepository& _gates;
    KingdomData& _kingdom;
};

}
