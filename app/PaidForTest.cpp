#include "app/testing/TestBossTown.h"
#include "production/currencies/DiamondCostsButton.h"
#include "production/workers/ManagerButton.h"
#include "rewards/dailybonus/DailyBonusService.h"
#include "rewards/inventory/InventoryService.h"
#include "rewards/offline/OfflineTimeService.h"
#include "rewards/timewarps/TimeWarpProcessService.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// Something that is bought for diamonds in a popup, while a boss town is open.
struct Purchase {
    const char* name;
    /// Brings up the popup that sells it.
    void (*offer)(TestBossTown&);
    /// The amount that the player has, collected or not. Only its changes are compared.
    double (*holding)(TestBossTown&);
};

void display(TestBossTown& game, PopupViewModel& popup) { game.get<PopupHandler>().RequestDisplayPopup(popup); }
double lairMoney(TestBossTown& game) { return game.lair().GetCurrency(SoftCurrency::Money); }

const Purchase purchases[] = {
    {"more offline earnings",
     [](TestBossTown& game) {
         game.get<OfflineTimeService>().AddOfflineTime(game.lair(), 1000, 0, 3600);
         display(game, game.get<PopupCreationService>().CreateOfflineTimePopup(game.lair()));
     },
     [](TestBossTown& game) { return lairMoney(game) + game.lair().OfflineTimeEarnings->Money; }},
    {"the bonus of a town level",
     [](TestBossTown& game) {
         game.lair().Level = 30;
         display(game, game.get<PopupCreationService>().CreateLevelUpPopup(game.lair()));
     },
     lairMoney},
    {"a time warp",
     [](TestBossTown& game) {
         game.lair().MoneyProductionPerSecond = 5;
         game.get<TimeWarpProcessService>().UseInTown(&game.lair());
     },
     [](TestBossTown& game) {
         return lairMoney(game) + game.get<InventoryService>().GetDataOf(InventoryItemType::TownTimeWarp).Amount;
     }},
    {"a manager, by who has left his town",
     [](TestBossTown& game) {
         Container town(&game.services);
         town.instance(game.town());
         auto& look = *new QQmlComponent(&game.stage, &game.stage);
         look.setData("import Fernhallow\nimport QtQuick\nItem { MaximizeEfficiencyButton {} }", {});
         auto& button = create<MaximizeEfficiencyButton>(town, &look, &game.stage.root());
         button.click();
         game.frames.destroy(button.object());
         game.frame(0);
     },
     [](TestBossTown& game) { return double(game.town().MultiBuildUnlocked); }},
    {"tomorrow's present",
     [](TestBossTown& game) {
         const auto present = std::make_shared<RewardConfig>();
         present->rewards[RewardType::BuildingMaterial] = 1;
         const DateTime now = game.time.Now();
         const auto card = std::make_shared<DailyBonusCardData>(
             now, now.addSeconds(1e6), DailyRewards{present, present}, false, std::vector<int>());
         game.dailyBonus.Data().AddBoughtBonusCards({card});
         game.get<DailyBonusService>().Claim(*card);
         display(game, game.get<PopupCreationService>().CreateBuyDailyBonusRewardPopup(card, 1));
     },
     [](TestBossTown& game) {
         return double(game.dailyBonus.Data().BoughtDailyBonusCards().front()->DailyBonusClaimable);
     }},
    {"more time for a run that goes on",
     [](TestBossTown& game) {
         game.farm().OutputLevel = 1;
         display(game, game.get<PopupCreationService>().CreateAddBossTownTimePopup(game.record()));
     },
     [](TestBossTown& game) { return game.record().TimeForNextSessionInSeconds.get(); }},
    {"more time for the next run",
     [](TestBossTown& game) {
         display(game, game.get<PopupCreationService>().CreateAddBossTownTimePopup(game.record()));
     },
     [](TestBossTown& game) { return game.record().TimeForNextSessionInSeconds.get(); }},
};

enum class Interruption { None, GameEnds, ResetAfterPaying, ResetBeforePaying };

struct PaidForTest : testing::Test {
    PopupViewModel* shownPopup() {
        for (PopupViewModel* popup : game->stage.root().findChildren<PopupViewModel*>())
            if (popup->property("shown").toBool()) return popup;
        return nullptr;
    }

    /// Runs the step, and returns the increase of the holding.
    double gainBy(const Purchase& purchase, const std::function<void()>& step) {
        const double before = purchase.holding(*game);
        step();
        return purchase.holding(*game) - before;
    }
    void pay() {
        PopupViewModel* popup = shownPopup();
        if (auto* button = popup ? findBelow<DiamondCostsButton>(popup->object()) : nullptr) button->buy();
    }
    void reset() {
        game->service().ResetBossTown(game->lair());
        game->run(0.1);
    }
    void endAndStartAgain() {
        const LocalData document = game->save();
        game.reset();
        game.emplace(document);
    }
    void collect() {
        for (int second = 0; second < 12; ++second) {
            game->run(1);
            if (PopupViewModel* popup = shownPopup()) popup->close();
        }
    }

    std::optional<TestBossTown> game;
};

TEST_F(PaidForTest, whatIsPaidForIsGiven) {
    using enum Interruption;
    for (const Purchase& purchase : purchases)
        for (const Interruption interruption : {None, GameEnds, ResetAfterPaying, ResetBeforePaying}) {
            SCOPED_TRACE(testing::Message() << purchase.name << ", interruption " << int(interruption));
            game.reset();
            game.emplace();
            game->kingdom.Data().HardCurrencyStock = 10'000;
            purchase.offer(*game);
            game->run(1);
            if (interruption == ResetBeforePaying) reset();

            const double diamonds = game->diamonds();
            double gain = gainBy(purchase, [this] { pay(); });
            const bool hasPaid = game->diamonds() < diamonds;
            EXPECT_TRUE(hasPaid || interruption == ResetBeforePaying);
            // After a reset the town loses what it had at that time. When the game ends, nothing may be lost.
            if (interruption == ResetAfterPaying) reset();
            if (interruption == GameEnds) gain += gainBy(purchase, [this] { endAndStartAgain(); });
            gain += gainBy(purchase, [this] { collect(); });
            EXPECT_EQ(gain > 0, hasPaid) << gain;
        }
}

}
}
