#include "app/testing/TestTownView.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/FiguresInSight.h"
#include "engine/testing/HandAnimations.h"
#include "rewards/blueprints/BluePrintDropService.h"
#include "rewards/blueprints/BluePrintService.h"
#include "rewards/blueprints/BluePrintView.h"
#include "rewards/blueprints/BluePrints.h"
#include "rewards/blueprints/BluePrintsNotification.h"
#include "rewards/blueprints/FinishBlueprintAssemblyPopup.h"
#include "rewards/blueprints/ProducerBluePrintService.h"
#include "rewards/granting/RewardService.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

void findAllParts(BluePrint& bluePrint) {
    for (const int part : bluePrint.MissingParts())
        bluePrint.Unlock(part);
}

/// One blueprint of four parts that takes 60 seconds, and that no producer uses.
struct BluePrintTest : testing::Test, TestTownView {
    BluePrintConfig& configured() { return config.bluePrintsConfig.bluePrintConfigs.front(); }
    BluePrint& plan() { return *get<BluePrintService>().All().front(); }
    BluePrintView& card() { return add<BluePrintView>("BluePrintView { bluePrintId: 'bluePrint' }"); }

    DiamondCostsButton& offerToFinish(double diamonds) {
        open();
        kingdom.Data().HardCurrencyStock = diamonds;
        findAllParts(plan());
        plan().Assemble();
        frame(10);
        card().pay();
        run(0.2);
        return *findBelow<DiamondCostsButton>(&stage.root());
    }
    bool isOffered() { return run(1.2), findBelow<FinishBlueprintAssemblyPopup>(&stage.root()); }
};

TEST_F(BluePrintTest, isCollectedAssembledAndClaimedInThisOrderOnly) {
    open();
    QStringList heard;
    const auto unlocked = plan().OnUnlock.subscribe([&](BluePrint&, int part) { heard << QString::number(part); });
    const auto complete = plan().OnComplete.subscribe([&](BluePrint&) { heard << "complete"; });
    const auto assemble = plan().OnAssemble.subscribe([&](BluePrint&) { heard << "assemble"; });
    const auto finish = plan().OnFinish.subscribe([&](BluePrint&) { heard << "finish"; });
    const auto claim = plan().OnClaim.subscribe([&](BluePrint&) { heard << "claim"; });

    plan().Unlock(2), plan().Unlock(2), plan().Assemble(), plan().Finish(), plan().Claim();
    findAllParts(plan());
    plan().Claim(), plan().Assemble();
    frame(59);
    plan().Assemble(), plan().Claim();
    EXPECT_TRUE(plan().IsAssembling());
    frame(1);
    plan().Finish(), plan().Claim(), plan().Claim(), plan().Assemble();
    EXPECT_EQ(heard.join(' '), "2 0 1 3 complete assemble claim");
    EXPECT_ANY_THROW(get<BluePrintService>().Grant({"bluePrint", 0}));
}

TEST_F(BluePrintTest, missingPartsDropByTheirRarity) {
    configured().parts = {{0, {1}}, {1, {3}}, {2, {0}}, {3, {50, false}}, {4, {50}}};
    open();
    plan().Unlock(4);
    std::map<int, int> drawn;
    for (int i = 0; i < 2000; ++i)
        ++drawn[get<BluePrintDropService>().RandomNewWeighted()->Part];
    EXPECT_EQ(drawn.size(), 2);
    EXPECT_NEAR(drawn[1] / 2000., 0.75, 0.03);
    plan().Unlock(0), plan().Unlock(1);
    EXPECT_FALSE(get<BluePrintDropService>().RandomNewWeighted());
}

TEST_F(BluePrintTest, aRewardGivesWholePartsUntilNoneIsLeftAndThenDiamonds) {
    open();
    const double diamonds = kingdom.Data().HardCurrencyStock;
    CapturedLog log;
    for (const auto& [amount, found] : {std::pair{0.5, 0}, {2.5, 2}, {1, 3}, {3, 4}}) {
        get<RewardService>().ClaimReward(RewardType::ProducerCardFragment, amount);
        EXPECT_EQ(plan().FoundParts().size(), found) << amount;
    }
    EXPECT_THAT(log.lines, testing::Contains(testing::HasSubstr("No more blueprints")).Times(2));
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, diamonds + 2 * 30);
}

TEST_F(BluePrintTest, theRecordOfABlueprintThatIsNoLongerConfiguredStaysSaved) {
    open();
    plan().Unlock(1);
    TestWorld without(save());
    without.config.bluePrintsConfig.bluePrintConfigs.front().id = "another";
    without.begin();
    EXPECT_FALSE(without.get<BluePrintService>().FindByID("bluePrint"));
    TestWorld again(without.save());
    EXPECT_TRUE(again.get<BluePrintService>().FindByID("bluePrint")->IsNewPart(1));
}

TEST_F(BluePrintTest, cardAndBadgeFollowTheAssembly) {
    open();
    auto& shown = add<BluePrintView>("BluePrintCard { width: 300; modelData: 'bluePrint' }");
    auto& badge = add<BluePrintsNotification>("BluePrintsNotification {}");
    const auto state = [&] { return std::pair(shown.property("phase").toInt(), badge.property("waiting").toBool()); };
    using State = std::pair<int, bool>;
    EXPECT_EQ(shown.property("bonus"), QStringList());

    plan().Unlock(0);
    EXPECT_EQ(state(), State(BluePrintView::Collecting, false));
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("[blueprint] 1 of 4 parts"));
    findAllParts(plan());
    EXPECT_EQ(state(), State(BluePrintView::Complete, true));
    shown.assemble();
    frame(15);
    EXPECT_EQ(state(), State(BluePrintView::Assembling, true));
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("00:00:45"));
    EXPECT_EQ(shown.property("progress"), 0.25);
    frame(45);
    EXPECT_EQ(state(), State(BluePrintView::Assembled, true));
    shown.claim();
    EXPECT_EQ(state(), State(BluePrintView::Claimed, false));
}

TEST_F(BluePrintTest, partsAreNewUntilTheScreenIsLeft) {
    open();
    plan().Unlock(2);
    auto& screen = add<BluePrints>("BluePrints {}");
    EXPECT_EQ(card().property("newParts").value<QList<int>>(), QList{2});
    screen.setActive(false);
    EXPECT_EQ(card().property("newParts").value<QList<int>>(), QList<int>());
    EXPECT_EQ(card().property("foundParts").value<QList<int>>(), QList{2});
}

TEST_F(BluePrintTest, finishingIsPaidOnce) {
    HandAnimations animations;
    DiamondCostsButton& price = offerToFinish(10);
    animations.pass(0.1), animations.pass(1);
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("[diamond] 3"));
    price.buy(), price.buy();
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, 7) << "50 seconds at 0.05, rounded up";
    EXPECT_TRUE(plan().IsAssembled());
    EXPECT_FALSE(isOffered());
}

TEST_F(BluePrintTest, anAssemblyThatHasEndedIsNotSold) {
    DiamondCostsButton& price = offerToFinish(10);
    clock.now += 50;
    time.Tick();
    price.buy();
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, 10);
    EXPECT_FALSE(isOffered());
}

TEST_F(BluePrintTest, withTooFewDiamondsTheAssemblyGoesOn) {
    DiamondCostsButton& price = offerToFinish(2);
    guarded([&] { price.buy(); });
    EXPECT_FALSE(isOffered());
    EXPECT_TRUE(plan().IsAssembling());
}

TEST(TradesTest, everyTradeOfTheWorldIsLinkedWithItsBlueprint) {
    constexpr auto newTrade = ProducerType::FarmTutorial;
    TestWorld world;
    world.templates.producers.Templates[newTrade].BluePrintId = world.config.bluePrintsConfig.bluePrintConfigs[0].id;
    world.templates.producers.Templates[newTrade].BluePrintType = newTrade;
    world.begin();
    const auto& links = world.get<ProducerBluePrintService>();
    const BluePrint* bluePrint = links.FindByProducerType(newTrade);
    ASSERT_TRUE(bluePrint);
    EXPECT_EQ(links.TradeOf(*bluePrint), newTrade);
}

TEST(ShippedBluePrintTest, raisesTheGloryOfEveryVariantFromLevel60AtOnceAndAfterARestart) {
    const auto gloryOfFarms = [](TestWorld& world) {
        std::map<std::pair<QString, ProducerType>, double> glory;
        for (const TownData* town : world.kingdom.Data().GetTownDatas())
            for (const ProducerData* producer : town->GetProducerDatas())
                if (int(producer->ProducerTypeID) % 1000 == int(ProducerType::Farm))
                    glory[{town->LocationID, producer->ProducerTypeID}] = producer->ConstantGloryPerTick();
        return glory;
    };
    const auto raiseFarms = [](TestWorld& world, int level) {
        for (TownData* town : world.kingdom.Data().GetTownDatas())
            for (ProducerData* producer : town->GetProducerDatas())
                while (int(producer->ProducerTypeID) % 1000 == 1 && producer->OutputLevel < level) {
                    town->SetCurrency(SoftCurrency::Money, 1e100);
                    ASSERT_TRUE(world.get<ProducerUpgradeService>().UpgradeOutputLevelOfProducer(*producer));
                }
    };
    for (const auto& [level, factor] : {std::pair{59, 1}, {60, 10}}) {
        std::optional<TestWorld> world(std::in_place);
        world->useShippedContent();
        world->begin();
        raiseFarms(*world, level);
        auto expected = gloryOfFarms(*world);
        ASSERT_GT(expected.at({"GrasSettingTown1", ProducerType::FarmTutorial}), 0);
        for (auto& [farm, glory] : expected)
            glory *= factor;

        BluePrint& furrow = *world->get<BluePrintService>().FindByID("blueprint.Farm");
        findAllParts(furrow), furrow.Finish(), furrow.Claim();
        EXPECT_EQ(gloryOfFarms(*world), expected) << level;

        world.emplace(LocalData(world->save()));
        world->useShippedContent();
        world->begin();
        EXPECT_EQ(gloryOfFarms(*world), expected) << level;
    }
}

TEST(ShippedBluePrintTest, everyCardHasItsPicturesAndItsBonus) {
    TestTownView game;
    game.useShippedContent();
    game.open("GrasSettingTown1");
    for (const BluePrint* each : game.get<BluePrintService>().All()) {
        const QByteArray id = each->Config.id.toUtf8();
        const auto& card = game.add<BluePrintView>("BluePrintView { bluePrintId: '" + id + "' }");
        EXPECT_FALSE(card.property("oldPicture").toUrl().isEmpty()) << id.data();
        EXPECT_FALSE(card.property("newPicture").toUrl().isEmpty()) << id.data();
        const QStringList bonus = card.property("bonus").toStringList();
        ASSERT_EQ(bonus.size(), 2) << id.data();
        EXPECT_GE(bonus[1].toDouble(), 2) << id.data();
    }
}

}
}
