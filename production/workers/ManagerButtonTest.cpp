#include "production/workers/ManagerButton.h"

#include "app/testing/TestTownView.h"
#include "engine/testing/FiguresInSight.h"
#include "engine/testing/StagePictures.h"
#include "production/currencies/DiamondCostsButton.h"
#include "production/workers/DistributeWorkersService.h"
#include "production/workers/ManagerPlanPopup.h"
#include "production/workers/MaximizeEfficiencyService.h"
#include "production/workers/UnlockManagerPopup.h"
#include "production/workers/UsesLocalizable.h"
#include "production/workers/WorkerManagerPopups.h"
#include "rewards/inventory/InventoryItem.h"
#include "rewards/retrain/RetrainWorkers.h"
#include "rewards/shop/VIPAccount.h"
#include "state/features/ManagerUseData.h"
#include "ui/popups/AdvisorPopupViewModel.h"
#include "ui/views/NavigationService.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

/// The first town of the real game with its managers, whose popups can be answered.
struct ManagerButtonTest : testing::Test, TestTownView {
    ManagerButtonTest() {
        useShippedContent();
        config.vipConfig.levels[0].uses[UsageType::Distribute] = 1;
        open("GrasSettingTown1");
        kingdom.Data().HardCurrencyStock = 1000;
        for (ProducerData* producer : town().GetProducerDatas())
            raise(*producer, 5, 1);
        town().SetCurrency(SoftCurrency::Money, 50'000);
        town().SetCurrency(SoftCurrency::Worker, 200);
    }
    TownData& town() { return TestWorld::town("GrasSettingTown1"); }
    void raise(ProducerData& producer, int outputLevels, int workerLevels) {
        town().SetCurrency(SoftCurrency::Money, 1e9);
        town().SetCurrency(SoftCurrency::Worker, 1e9);
        get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(producer, outputLevels);
        get<ProducerUpgradeService>().MultipleWorkerUpgradesForProducer(producer, workerLevels);
    }

    /// The popup that is open now.
    template<class Popup>
    Popup* popup() {
        run(0.5);
        return findBelow<Popup>(&stage.root());
    }
    std::string advice() {
        const auto* advisor = popup<AdvisorPopupViewModel>();
        return advisor ? advisor->property("advice").toString().toStdString() : "";
    }
    /// Presses the popup's button that costs diamonds, and returns the price.
    double pay(PopupViewModel& popup) {
        auto& button = *findBelow<DiamondCostsButton>(popup.object());
        const double before = kingdom.Data().HardCurrencyStock;
        button.buy();
        const double paid = before - kingdom.Data().HardCurrencyStock;
        run(1.5);
        return paid;
    }
    void answer(LimitedUsePopup& popup) {
        popup.submit();
        run(1.5);
    }
    void closeAdvice() {
        popup<AdvisorPopupViewModel>()->close();
        run(1.5);
    }
    int uses(UsageType type) { return managerUses.GetUseData(type).Uses(); }
};

TEST_F(ManagerButtonTest, aManagerIsWonOverOnceThenWorksForFreeThenForDiamonds) {
    auto& dot = add<DistributeWorkersButton>("DistributeWorkersButton {}");
    dot.click();
    EXPECT_EQ(pay(*popup<UnlockManagerPopup>()), get<DistributeWorkersService>().Cost());
    EXPECT_TRUE(town().DistributeWorkersUnlocked());

    auto* plan = popup<DistributeWorkersOfTownPopupViewModel>();
    ASSERT_TRUE(plan) << "he begins at once";
    EXPECT_EQ(plan->diamondCosts(), 0);
    answer(*plan);
    EXPECT_LT(town().GetCurrency(SoftCurrency::Worker), 200);
    EXPECT_EQ(uses(UsageType::Distribute), 1);
    ASSERT_EQ(advice(), "IncreaseVIPLevelForMoreUses");
    closeAdvice();

    for (const double price : {50, 100}) {
        town().SetCurrency(SoftCurrency::Worker, 200);
        dot.click();
        plan = popup<DistributeWorkersOfTownPopupViewModel>();
        EXPECT_EQ(plan->usesLeft(), 0);
        EXPECT_EQ(pay(*plan), price);
        EXPECT_LT(town().GetCurrency(SoftCurrency::Worker), 200);
    }
    EXPECT_EQ(uses(UsageType::Distribute), 3);

    frame(24 * 3600);
    town().SetCurrency(SoftCurrency::Worker, 200);
    dot.click();
    EXPECT_EQ(popup<DistributeWorkersOfTownPopupViewModel>()->usesLeft(), 1) << "on another day";
}

TEST_F(ManagerButtonTest, whoHasTheHighestVIPLevelIsNotToldToRaiseIt) {
    VIPLevel& highest = config.vipConfig.levels.back();
    highest.uses[UsageType::Distribute] = 1;
    get<VIPAccount>().SetPoints(highest.points);
    town().SetDistributeWorkersUnlocked(true);
    add<DistributeWorkersButton>("DistributeWorkersButton {}").click();
    answer(*popup<DistributeWorkersOfTownPopupViewModel>());
    EXPECT_EQ(uses(UsageType::Distribute), 1);
    EXPECT_EQ(advice(), "");
}

TEST_F(ManagerButtonTest, aManagerNamesHisPriceOnlyWhereHeWorks) {
    for (const bool belongsToBoss : {false, true}) {
        templates.towns.Templates[town().LocationID].BossTownType =
            belongsToBoss ? BossTownType::GrasSettingBoss : BossTownType::Unset;
        for (const char* name : {"DistributeWorkersButton {}", "MaximizeEfficiencyButton {}"}) {
            const auto& button = add<ManagerButton>(name);
            EXPECT_EQ(button.property("refuses").toBool(), belongsToBoss) << name;
            EXPECT_EQ(button.property("costs").toInt() > 0, !belongsToBoss) << name;
        }
    }
}

TEST_F(ManagerButtonTest, aDoubleTapBringsOnePopup) {
    for (const bool recruited : {false, true}) {
        town().SetDistributeWorkersUnlocked(recruited);
        town().MultiBuildUnlocked = recruited;
        for (const char* name : {"DistributeWorkersButton {}", "MaximizeEfficiencyButton {}"}) {
            auto& button = add<ManagerButton>(name);
            button.click();
            button.click();
            popup<PopupViewModel>()->StartOutAnimation();
            run(1.5);
            EXPECT_FALSE(popup<PopupViewModel>()) << name;
            button.click();
            EXPECT_TRUE(popup<PopupViewModel>()) << "the first one is closed";
            popup<PopupViewModel>()->StartOutAnimation();
            run(1.5);
        }
    }
}

TEST_F(ManagerButtonTest, aManagerIsPaidOnceAndWorksWhereHeWasPaid) {
    const auto offerAndLeave = [this] {
        auto& button = add<MaximizeEfficiencyButton>("MaximizeEfficiencyButton {}");
        button.click();
        frames.destroy(button.object());
    };
    offerAndLeave();
    offerAndLeave();
    EXPECT_EQ(pay(*popup<UnlockManagerPopup>()), get<MaximizeEfficiencyService>().Cost());
    EXPECT_TRUE(town().MultiBuildUnlocked);
    EXPECT_FALSE(popup<PopupViewModel>()) << "the second offer has nothing to sell";
}

TEST_F(ManagerButtonTest, theCountFollowsUsesDaysAndTheVIPLevel) {
    const auto& count = add<UsesLocalizable>("UsesLocalizable { type: UsageType.Distribute }");
    const auto shown = [&] {
        frame(0.1);
        return count.property("text").toString().toStdString();
    };
    EXPECT_EQ(shown(), "1");
    managerUses.GetUseData(UsageType::Distribute).SetUses(1);
    EXPECT_EQ(shown(), "0");
    frame(24 * 3600);
    EXPECT_EQ(shown(), "1");
    get<VIPAccount>().SetPoints(config.vipConfig.levels[1].points);
    EXPECT_EQ(shown(), std::to_string(config.vipConfig.levels[1].uses.at(UsageType::Distribute)));
}

TEST_F(ManagerButtonTest, whoCannotHelpSaysSoAndCountsNothing) {
    auto& dot = add<DistributeWorkersButton>("DistributeWorkersButton {}");
    auto& gus = add<MaximizeEfficiencyButton>("MaximizeEfficiencyButton {}");
    town().SetDistributeWorkersUnlocked(true);
    town().MultiBuildUnlocked = true;
    town().SetCurrency(SoftCurrency::Worker, 4);
    town().SetCurrency(SoftCurrency::Money, 10);
    dot.click();
    EXPECT_EQ(advice(), "NotEnoughWorkersForDistribution");
    popup<AdvisorPopupViewModel>()->close();
    run(1.5);
    gus.click();
    EXPECT_EQ(advice(), "NotEnoughMoneyForMultiBuild");
    EXPECT_EQ(uses(UsageType::Distribute) + uses(UsageType::Maximize), 0);
}

TEST_F(ManagerButtonTest, withoutTheDiamondsNobodyIsWonOver) {
    services.without<NavigationService>();
    auto& gus = add<MaximizeEfficiencyButton>("MaximizeEfficiencyButton {}");
    kingdom.Data().HardCurrencyStock = get<MaximizeEfficiencyService>().Cost() - 1;
    gus.click();
    EXPECT_EQ(pay(*popup<UnlockManagerPopup>()), 0);
    EXPECT_FALSE(town().MultiBuildUnlocked);
    EXPECT_TRUE(popup<UnlockManagerPopup>()) << "it stays open";
}

TEST_F(ManagerButtonTest, whoAgreesTwiceIsServedOnce) {
    town().MultiBuildUnlocked = true;
    add<MaximizeEfficiencyButton>("MaximizeEfficiencyButton {}").click();
    auto& plan = *popup<TownMultiBuildPopupViewModel>();
    const int usesLeft = plan.usesLeft();
    plan.submit();
    town().SetCurrency(SoftCurrency::Money, 1e9);
    plan.submit();
    run(0.1);
    EXPECT_EQ(plan.usesLeft(), usesLeft) << "it closes as it was";
    EXPECT_EQ(uses(UsageType::Maximize), 1);
    EXPECT_EQ(town().GetCurrency(SoftCurrency::Money), 1e9);
}

TEST_F(ManagerButtonTest, retrainedWorkersAreFreeAgain) {
    auto& hats = add<InventoryItem>("InventoryItem { type: InventoryItemType.RetrainWorkers }");
    double atWork = 0;
    for (const ProducerData* producer : town().GetProducerDatas())
        atWork += producer->WorkersSpent;
    inventory.Data().InventoryObjects[int(InventoryItemType::RetrainWorkers)]->Amount = 1;

    hats.use();
    hats.use();
    auto* popup = this->popup<RetrieveAllWorkersOfTownPopupViewModel>();
    EXPECT_EQ(popup->diamondCosts(), 0);
    answer(*popup);
    EXPECT_EQ(town().GetCurrency(SoftCurrency::Worker), 200 + atWork);
    EXPECT_EQ(town().GetProducerDatas()[0]->WorkerLevel, 0);
    EXPECT_EQ(hats.property("amount").toInt(), 0);

    hats.use();
    EXPECT_EQ(advice(), "NotEnoughWorkersForRetraining");
    this->popup<AdvisorPopupViewModel>()->close();
    run(1.5);
    raise(*town().GetProducerDatas()[0], 0, 2);
    town().Level = 2;
    hats.use();
    popup = this->popup<RetrieveAllWorkersOfTownPopupViewModel>();
    EXPECT_EQ(popup->diamondCosts(), 100);
    EXPECT_EQ(popup->usesLeft(), 0);
    town().Level = 0;
    run(1);
    EXPECT_FALSE(this->popup<RetrieveAllWorkersOfTownPopupViewModel>()) << "the reset of a boss town takes the workers";
}

TEST_F(ManagerButtonTest, aManagerMayWhistleInsteadWhereTheGameSaysSo) {
    town().SetDistributeWorkersUnlocked(true);
    auto& dot = add<DistributeWorkersButton>("DistributeWorkersHelper {}");
    EXPECT_EQ(dot.object()->property("text"), "Share out");
    get<WorkerManagerService::Settings>().UseDistributeWorkersFunctionality = false;
    EXPECT_EQ(dot.object()->property("text"), "Whistle");
    dot.click();
    auto* offer = popup<UseWorkerManagerPopup>();
    EXPECT_EQ(picturesOf(stage, "popup-whistle"), "");
    EXPECT_THAT(figuresInSight(stage.root()), testing::ContainsRegex("100%.*12 h"));
    answer(*offer);
    EXPECT_TRUE(dot.property("bonusActive").toBool());
    EXPECT_EQ(uses(UsageType::Distribute), 1);
    closeAdvice();

    dot.click();
    ASSERT_TRUE(popup<WorkerManagerAlreadyInUsePopup>());
    EXPECT_EQ(picturesOf(stage, "popup-whistling"), "");
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("11:59:56"));
}

TEST_F(ManagerButtonTest, thePopupsFitEveryWindow) {
    const auto photograph = [&](const char* name, const char* figures) {
        run(0.5);
        EXPECT_EQ(picturesOf(stage, name), "");
        EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr(figures)) << name;
        findBelow<PopupViewModel>(&stage.root())->StartOutAnimation();
        run(1.5);
    };
    auto& dot = add<DistributeWorkersButton>("DistributeWorkersButton {}");
    auto& gus = add<MaximizeEfficiencyButton>("MaximizeEfficiencyButton {}");
    dot.click();
    photograph("popup-unlock-dispatcher", "[dispatcher] [diamond] 40");
    gus.click();
    photograph("popup-unlock-builder", "[builder] [diamond] 40");
    town().SetDistributeWorkersUnlocked(true);
    town().MultiBuildUnlocked = true;
    dot.click();
    photograph("popup-distribute", "[worker] 220");
    managerUses.GetUseData(UsageType::Distribute).SetUses(1);
    dot.click();
    photograph("popup-distribute-again", "[diamond] 50");
    town().SetCurrency(SoftCurrency::Money, 5'000'000);
    gus.click();
    photograph("popup-multibuild", "[money] 4.96M");
    add<InventoryItem>("InventoryItem { type: InventoryItemType.RetrainWorkers }").use();
    photograph("popup-retrain", "[diamond] 100");
}

}
}
