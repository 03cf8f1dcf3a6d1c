/*
 * Checks a configuration against the templates of the world before the game relies on it. Mostly
 * the templates lead: for what they contain, the configuration must have an entry with usable
 * numbers. Tutorial steps go the other way, since there the configuration refers to templates.
 * Every check ends in require, which throws at the first fault with the path of the entry, so
 * later faults show only once the earlier ones are mended.
 */
#include "core/templates/ConfigCheck.h"

#include "core/templates/ContentError.h"

#include <algorithm>
#include <cmath>

namespace Quillmere {
namespace {

/// Formulas are tried up to this level, in growing steps. Players come half as far.
constexpr int HighestLevel = 200;

// Since it throws, the code after a call may rely on the condition, such as a pointer that is not
// null.
void require(bool fine, const QString& entry, const QString& fault) {
    if (!fine) throw ContentError("config.json", entry + ": " + fault);
}

// For single prices, where a fraction such as 0.5 is allowed. Formulas must give at least 1
// instead.
void requirePrice(double price, const QString& entry) { require(price > 0, entry, "the price must be above 0."); }

/// The game rounds these prices down, and buys levels back from what was spent: with a price of 0 that loop would never
/// end.
void requirePrices(const Expression& formula, const QString& entry, int firstLevel = 0) {
    // The step grows with the level: 1 up to level 10, then 2 up to 20, then 3, and so on. The
    // last level tried is 186, as the next would be 205. A formula that dips between two tried
    // levels is not noticed.
    for (int level = firstLevel; level <= HighestLevel; level += 1 + level / 10) {
        try {
            require(formula.Evaluate(level) >= 1, entry, QStringLiteral("level %1 costs less than 1.").arg(level));
        } catch (const std::domain_error& fault) {
            // Turns a failed evaluation into a content error, so that the message names the entry
            // and not just the mathematical fault.
            require(false, entry, fault.what());
        }
    }
}

void checkTown(const TownConfig* config, const TownTemplate& town, const QString& entry) {
    // Has to come first, because everything below reads through this pointer.
    require(config, entry, "the town is missing.");
    const TemplateConfig& building = config->building;
    // A town that stands from the start is never bought, so its cost may be anything.
    require(building.buildOnStart || building.buildCost >= 1, entry + ".template.buildCost", "the town costs nothing.");
    requirePrices(config->layout.gloryToLevel, entry + ".layout.gloryToLevel");
    // Starts at level 1, so what the formula gives for level 0 does not matter here.
    requirePrices(config->layout.diamondsRequiredForBonus, entry + ".layout.diamondsRequiredForBonus", 1);
    // Only producers that the town's layout names are needed. Further ones in the configuration
    // are not looked at.
    for (ProducerType type : town.LayoutTemplate.ProducerTypes) {
        const QString place = entry + ".producers." + enumName(type);
        const ProducerConfig* producer = config->producers.find(type);
        require(producer, place, "the producer is missing.");
        requirePrices(producer->moneyCost, place + ".moneyCost");
        requirePrices(producer->workerCost, place + ".workerCost");
    }
}

// Walks the regions of the templates and the towns that each of them lists. Regions are found by
// the number of their name, towns by their id.
void checkKingdom(const KingdomConfig& kingdom, const WorldTemplates& world) {
    for (const auto& [name, region] : world.regions.Templates) {
        const QString entry = QStringLiteral("kingdom.regions.%1").arg(int(name));
        const RegionConfig* config = kingdom.regions.find(int(name));
        require(config, entry, "the region is missing.");
        for (const QString& id : region.TownLocationIDs)
            checkTown(config->towns.find(id), world.towns.Templates.at(id), entry + ".towns." + id);
    }
}

// Every producer template needs its upgrade levels and a blueprint, which is found by the id that
// the template names.
void checkProducers(const Config& config, const ProducerTemplates& producers) {
    for (const auto& [type, producer] : producers.Templates) {
        const QString entry = "producerUpgradeConfigs.producerUpgradeConfigs." + enumName(type);
        const auto* upgrades = config.producerUpgradeConfigs.producerUpgradeConfigs.find(type);
        require(upgrades, entry, "the producer is missing.");
        const std::vector<int>& levels = upgrades->visualUpgradeLevel;
        require(levels.size() >= 3 && std::ranges::is_sorted(levels), entry + ".visualUpgradeLevel",
                "three rising levels are needed.");
        // The count serves as a yes or no: one blueprint with this id or more is enough.
        require(
            std::ranges::count(config.bluePrintsConfig.bluePrintConfigs, producer.BluePrintId, &BluePrintConfig::id),
            "bluePrintsConfig.bluePrintConfigs", "\"" + producer.BluePrintId + "\" is missing.");
    }
}

// Both lists name tutorial steps by id, and a mistyped id would match no step. Steps that neither
// list mentions are fine.
void checkTutorials(const Config& config, const TutorialTemplates& tutorials) {
    const auto requireStep = [&](const QString& id, const QString& entry) {
        require(tutorials.Templates.contains(id), entry, "there is no tutorial step \"" + id + "\".");
    };
    for (const auto& [id, reward] : config.tutorialsConfig.tutorialRewards)
        requireStep(id, "tutorialsConfig.tutorialRewards");
    for (const QString& id : config.silentSaveConfig.tutorialIdsAfterWhichToSave)
        requireStep(id, "silentSaveConfig.tutorialIdsAfterWhichToSave");
}

// Pairs each kind of slot on the card with the list that its reward is drawn from.
void checkDailyBonus(const DailyBonusConfig& config, const DailyBonusCardTemplate& card) {
    const struct {
        DailyBonusRewardType slot;
        const std::vector<DailyRewardConfig>& candidates;
    } draws[] = {
        {DailyBonusRewardType::SmallRevealed, config.smallRevealedRewards},
        {DailyBonusRewardType::SmallHidden, config.smallHiddenRewards},
        {DailyBonusRewardType::MediumRevealed, config.mediumRevealedRewards},
        {DailyBonusRewardType::MediumHidden, config.mediumHiddenRewards},
        {DailyBonusRewardType::LargeRevealed, config.largeRewards},
    };
    // An empty list matters only when the card has such a slot, because then there would be
    // nothing to draw.
    for (const auto& [slot, candidates] : draws)
        require(!candidates.empty() || !std::ranges::count(card.DailyBonusRewardTypes, slot), "dailyBonusConfig",
                "there is no reward for " + enumName(slot) + ".");
}

// Each price is listed with its path, so that the message can name it. The managers' use costs are
// a formula and are tried level by level.
void checkPrices(const Config& config, const InventoryItemTemplates& items) {
    const std::pair<const char*, double> prices[] = {
        {"currency.diamondsToWorker", config.currency.diamondsToWorker},
        {"currency.diamondsToBuildSecond", config.currency.diamondsToBuildSecond},
        {"currency.diamondsToTimewarpSeconds", config.currency.diamondsToTimewarpSeconds},
        {"currency.maximumDiamondCost", config.currency.maximumDiamondCost},
        {"currency.diamondsToBuildingMaterial", config.currency.diamondsToBuildingMaterial},
        {"production.diamondCostsForAdBonus", config.production.diamondCostsForAdBonus},
        {"production.diamondCostsOfflineEarningsBoost", config.production.diamondCostsOfflineEarningsBoost},
        {"events.diamondCostsForAdditionalDuration", config.events.diamondCostsForAdditionalDuration},
        {"bossTownConfigs.costsToAddTime", config.bossTownConfigs.costsToAddTime},
        {"dailyBonusConfig.buyDailyBonusRewardDiamondCosts", config.dailyBonusConfig.buyDailyBonusRewardDiamondCosts},
    };
    for (const auto& [entry, price] : prices)
        requirePrice(price, entry);
    requirePrices(config.managerConfig.managerUseCosts, "managerConfig.managerUseCosts");

    const auto requireCost = [](const auto& costs, auto key, const QString& entry) {
        // A missing cost counts as 0 and so fails like a price that is too low. One message covers
        // both cases.
        const int* cost = costs.find(key);
        requirePrice(cost ? *cost : 0, entry + ".costs." + enumName(key));
    };
    for (const InventoryItemTemplate& item : items.archetypes)
        requireCost(config.powerUps.itemCost.costs, item.Type, "powerUps.itemCost");
    // Of the usage types, only these two need a manager cost here.
    for (UsageType manager : {UsageType::Distribute, UsageType::Maximize})
        requireCost(config.powerUps.managerCost.costs, manager, "powerUps.managerCost");
}

}

// Runs the checks one after the other and returns normally only when all of them pass. The order
// decides which fault is reported when there are several.
void checkConfig(const Config& config, const WorldTemplates& world) {
    require(config.backendConfig.liveConfig && config.backendConfig.stagingConfig, "backendConfig",
            "a server is missing.");
    checkKingdom(config.kingdom, world);
    checkProducers(config, world.producers);
    checkTutorials(config, world.tutorials);
    checkDailyBonus(config.dailyBonusConfig, world.dailyBonusCard);
    checkPrices(config, world.inventoryItems);
    // Each boss town of the templates needs an entry of its type. What the entry contains is not
    // checked here.
    for (const BossTownTemplate& boss : world.bossTowns.Templates)
        require(config.bossTownConfigs.bossTowns.contains(boss.Type), "bossTownConfigs.bossTowns",
                enumName(boss.Type) + " is missing.");
    // An empty list counts as sorted, so it has to be refused separately.
    require(!config.vipConfig.levels.empty() && std::ranges::is_sorted(config.vipConfig.levels, {}, &VIPLevel::points),
            "vipConfig.levels", "levels that rise by points are needed.");
}

}
