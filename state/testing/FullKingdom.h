#pragma once

#include "core/configuration/ProgressConfig.h"
#include "core/templates/WorldTemplates.h"
#include "state/features/GrantedTransactionsData.h"
#include "state/features/OpenDonationsData.h"
#include "state/testing/TestKingdom.h"

namespace Quillmere {

/// The save document of a player who has reached everything in the game. It is smaller with fewer towns in each region.
inline LocalData fullKingdom(int mostTowns = 1000) {
    static const WorldTemplates world = WorldTemplates::read();
    TestKingdom game;
    KingdomData& kingdom = game.kingdom.Data();
    double amount = 1.2345678901;
    const auto more = [&] { return amount *= 1.07; };

    for (const auto& [name, regionTemplate] : world.regions.Templates) {
        const auto region = std::make_shared<RegionData>(name);
        kingdom.AddRegionData(region);
        game.regions.Data().set(int(name), region);
        for (const QString& location : regionTemplate.TownLocationIDs.mid(0, mostTowns)) {
            const auto town = std::make_shared<TownData>(location);
            region->AddTownData(town);
            game.towns.AddTownData(enumName(name), location, town);
            town->Level = 100;
            town->TownBuildData->Built = true;
            town->ObjectSelectionData->SelectedObjectSelectableID = "TownHall";
            town->CameraSaveData->Position = {10.5f, 0, float(more())};
            for (auto* amounts : {&town->Currencies, &town->TotalEarnedCurrencies, &town->TotalSpentCurrencies})
                for (auto& [currency, value] : *amounts)
                    value = more();
            *town->OfflineTimeEarnings = {more(), more(), more()};
            for (ProducerType type : world.towns.Templates.at(location).LayoutTemplate.ProducerTypes) {
                const auto producer = std::make_shared<ProducerData>(type);
                producer->AddMoneySpent(more());
                producer->AddWorkersSpent(1234);
                producer->CurrentLabour = more() / 3;
                town->AddProducerData(producer);
                game.producers.AddProducerData(location, type, producer);
            }
        }
    }

    kingdom.HardCurrencyStock = 4321;
    kingdom.LoadedScenesData->CurrentTownLocationID = kingdom.GetTownDatas().front()->LocationID;
    for (const auto& [id, step] : world.tutorials.Templates)
        kingdom.TutorialsData->TutorialDatas.push_back(std::make_shared<TutorialData>(id));
    kingdom.TutorialsData->CurrentKeyTutorial = kingdom.TutorialsData->TutorialDatas.front();
    for (const auto& [key, stage] : AchievementsConfig().achievements)
        kingdom.UserData.Achievements.Achievements.set(key, std::make_shared<AchievementData>());
    for (int i = 0; i < 20; ++i) {
        const auto blueprint = std::make_shared<BluePrintData>();
        blueprint->Id = "bluePrint" + QString::number(i);
        for (int part = 0; part < 4; ++part)
            blueprint->Parts.set(part, {true});
        kingdom.UserData.BluePrints.BluePrints.push_back(blueprint);
    }

    for (BossTownType type : {BossTownType::GrasSettingBoss, BossTownType::TropicsSettingBoss})
        for (int level = 1; level <= 20; ++level)
            game.bossTowns.Data().GetBossTownData(type).SetRewardClaimedOfLevel(level);
    for (UsageType type : enumValues<UsageType>())
        game.managerUses.GetUseData(type).SetUses(1);
    for (InventoryItemType type : enumValues<InventoryItemType>())
        game.inventory.Data().InventoryObjects.set(int(type), std::make_shared<InventoryItemData>(type));
    const auto reward = std::make_shared<RewardConfig>();
    const auto now = game.time.Now();
    const auto card = [&] {
        return std::make_shared<DailyBonusCardData>(now, now, DailyRewards(30, reward), false, std::vector{1, 2, 3});
    };
    game.dailyBonus.Data().MonthlyDailyBonusCard = card();
    game.dailyBonus.Data().AddBoughtBonusCards({card(), card(), card()});
    game.unlocked.Data().UnlockedContent = {"portrait1", "portrait2"};
    game.wonder.Data().ParticipatingWonderSeasons = {1, 2, 3};
    game.alias.Data().ChosenWheelPrefixId = "account.wheel.names.1";
    game.container.get<GrantedTransactionsRepository>().Data().Ids = {"1"};
    game.container.get<OpenDonationsRepository>().Data().Donations = {{1, 5, "key"}};
    return game.save();
}

}
