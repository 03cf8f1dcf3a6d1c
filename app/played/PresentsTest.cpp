#include "app/testing/PlayedGame.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/model/ProducerUpgradeService.h"
#include "rewards/dailybonus/DailyBonusRewardEntry.h"
#include "rewards/granting/RewardService.h"
#include "rewards/inventory/InventoryService.h"
#include "state/features/InventoryData.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "world/kingdom/RegionTownsService.h"

namespace Quillmere {
namespace {

struct PresentsTest : testing::Test, Listener, PlayedGame {
    /// Observes the town, and returns the largest amount of this currency that it gets at once.
    std::shared_ptr<double> largestPayment(SoftCurrency currency) {
        const auto largest = std::make_shared<double>(0);
        town().addObserver(enumName(currency) + "Added", *this,
                           [&town = town(), currency, largest, stock = town().GetCurrency(currency)]() mutable {
                               const double former = std::exchange(stock, town.GetCurrency(currency));
                               *largest = std::max(*largest, stock - former);
                           });
        return largest;
    }
    /// The amount beside this icon in the open popup.
    QString amountAt(const char* icon) {
        QString amount;
        forEachBelow(*shown<PopupViewModel>()->object(), [&](QObject& row) {
            if (row.property("icon") == icon) amount = row.property("amount").toString();
        });
        return amount;
    }
};

TEST_F(PresentsTest, andTimeLeapsArePaidOnce) {
    start();
    auto& kingdom = view().get<KingdomDataRepository>().Data();
    growTo(town(), 20);
    ProducerData& farm = *town().GetProducerDatas().front();
    town().SetCurrency(SoftCurrency::Money, 1e6);
    town().SetCurrency(SoftCurrency::Worker, 1000);
    view().get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(farm, 10);
    view().get<ProducerUpgradeService>().MultipleWorkerUpgradesForProducer(farm, 3);
    view().get<RewardService>().ClaimReward(RewardType::TownTimeWarp, 1);
    const auto leaps = [&] {
        return int(view().get<InventoryService>().GetDataOf(InventoryItemType::TownTimeWarp).Amount);
    };
    const int leapsHeld = leaps();

    press("Town Hall");
    press("Power-ups");
    ASSERT_TRUE(waitFor([&] { return offers("Time leap"); }));
    keepPicture("power-ups");
    press("Time leap");
    press("Leap!");
    watch(300);
    keepPicture("time-leap");
    ASSERT_TRUE(waitFor([&] { return offers("Collect"); }));
    const QString moneyShown = amountAt("money"), gloryShown = amountAt("glory");
    const auto moneyPaid = largestPayment(SoftCurrency::Money), gloryPaid = largestPayment(SoftCurrency::Glory);
    const double before = money();
    press("Collect");
    ASSERT_TRUE(waitFor([&] { return !offers("Collect"); }));
    keepPicture("time-leap-collected");
    EXPECT_GT(money(), before + 14400);
    const auto& format = view().get<CurrencyFormattingService>();
    EXPECT_EQ(moneyShown, "+" + format.FormatCurrency(*moneyPaid));
    EXPECT_EQ(gloryShown, "+" + format.FormatCurrency(*gloryPaid));
    EXPECT_EQ(leaps(), leapsHeld - 1);

    // The second town unlocks the daily presents.
    kingdom.TownBuildCurrencyAmount = 1e6;
    TownData& second = *kingdom.GetTownDataOfLocation("GrasSettingTown2");
    view().get<RegionTownsService>().StartBuildingTown(second);
    view().get<RegionTownsService>().FinishBuildingTownWithDiamonds(second);
    const auto present = [&] { return findBelow<DailyBonusRewardEntry>(game->window().contentItem()); };
    const auto tapPresent = [&] {
        const auto place = waitForStill([&]() -> std::optional<QPointF> {
            const auto* entry = present();
            return entry ? std::optional(centreOf(*qobject_cast<QQuickItem*>(entry->object()))) : std::nullopt;
        });
        ASSERT_TRUE(place);
        tap(*place);
    };
    const auto claimed = [&] {
        return view().get<DailyBonusDataRepository>().Data().MonthlyDailyBonusCard.get()->RewardsClaimedAmount.get();
    };
    ASSERT_TRUE(waitFor(present));
    watch(1000);
    keepPicture("presents");
    tapPresent();
    keepPicture("present-opened");
    EXPECT_TRUE(waitFor([&] { return claimed() == 1; }));
    watch(1500);
    keepPicture("presents-tomorrow");

    const int leapsLeft = leaps();
    game.reset();
    start();
    press("menu");
    press("Daily presents");
    press("The monthly card");
    ASSERT_TRUE(waitFor(present));
    watch(1000);
    tapPresent();
    keepPicture("presents-again");
    EXPECT_EQ(claimed(), 1);
    EXPECT_EQ(leaps(), leapsLeft);
}

}
}
