#include "app/testing/TestMapView.h"
#include "core/conditions/ConditionSet.h"
#include "engine/testing/HandAnimations.h"
#include "engine/world/Camera.h"
#include "production/currencies/DiamondCostsButton.h"
#include "world/tokens/BuildTownPopupViewModel.h"
#include "world/tokens/BuildingSpaceViewModels.h"
#include "world/tokens/BuiltTownViewModel.h"
#include "world/tokens/BuyTownBuildingMaterialPopup.h"
#include "world/tokens/MapLabel.h"
#include "world/tokens/TownUnderConstructionViewModel.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// A row of towns: the first one is built, and each trades with the next.
struct TownTokenTest : testing::Test, TestMapView {
    TownTokenTest() {
        templates.towns.Templates["Town2"].TradePartners.PartnerIDs << "Town3";
        addTown("Town3", {"Town2"});
        templates.towns.Templates["Town2"].NameLocalisationKey = "second";
        for (const char* id : {"Town2", "Town3"}) {
            townConfig(id).building.buildCost = 5;
            townConfig(id).building.buildTime = 100;
        }
    }

    void openWith(double material) {
        screen.set({1280, 720}, 96);
        openMap();
        kingdom.Data().TownBuildCurrencyAmount = material;
        add<MapLabelLayer>("width: 1280; height: 720; MapLabelLayer {}");
        for (const auto& [id, x] : {std::pair("Town1", -30), {"Town2", 0}, {"Town3", 30}})
            tokens[id] = &stage.make("TownToken.qml", view, {.properties = {{"locationID", id}, {"x", x}}});
        pass(0.1);
    }
    void pass(double seconds) {
        run(seconds);
        animations.pass(seconds);
    }

    /// The visible token of the town, which must be the only one that can be tapped.
    TownTokenViewModel& token(const char* id) {
        TownTokenViewModel* shown = nullptr;
        forEachBelow(*tokens[id], [&](QObject& object) {
            auto* token = dynamic_cast<TownTokenViewModel*>(&object);
            if (!token || !token->isActive()) return;
            EXPECT_FALSE(shown) << "two at once";
            shown = token;
        });
        return *shown;
    }
    template<class Token>
    bool shows(const char* id) {
        return dynamic_cast<Token*>(&token(id));
    }
    PopupViewModel* popup() { return findBelow<PopupViewModel>(&stage.root()); }

    HandAnimations animations;
    PopupHandler& handler() { return get<PopupHandler>(); }

    QHash<QString, QObject*> tokens;
};

TEST_F(TownTokenTest, aTownIsBuiltAndOpensTheWayToTheNext) {
    openWith(5);
    EXPECT_TRUE(shows<BuiltTownViewModel>("Town1"));
    EXPECT_TRUE(shows<UnreachableTownBuildingSpaceViewModel>("Town3"));

    ASSERT_TRUE(shows<ReachableTownBuildingSpaceViewModel>("Town2"));
    EXPECT_EQ(token("Town2").property("cost"), "5");
    EXPECT_EQ(token("Town2").property("buildTime"), "00:01:40");
    token("Town2").OnSelection();
    token("Town2").OnSelection();
    pass(0.5);
    findBelow<BuildTownPopupViewModel>(&stage.root())->submit();
    pass(2);
    EXPECT_FALSE(popup()) << "the second tap asked nothing more";

    ASSERT_TRUE(shows<TownUnderConstructionViewModel>("Town2"));
    pass(48);
    EXPECT_NEAR(token("Town2").property("progress").toDouble(), 0.5, 0.02);
    EXPECT_EQ(token("Town2").property("remainingTime").toString().left(6), "00:00:");
    pass(51);
    EXPECT_TRUE(token("Town2").property("ready").toBool());
    token("Town2").OnSelection();
    pass(1);
    ASSERT_TRUE(shows<BuiltTownViewModel>("Town2"));
    EXPECT_EQ(token("Town2").property("level"), 0);
    EXPECT_TRUE(shows<ReachableTownBuildingSpaceViewModel>("Town3"));
}

TEST_F(TownTokenTest, whoCannotWaitPaysOnce) {
    config.currency.diamondsToBuildingMaterial = 10;
    config.currency.diamondsToBuildSecond = 1;
    openWith(2);
    kingdom.Data().HardCurrencyStock = 1000;
    token("Town2").OnSelection();
    pass(0.5);
    auto& material = *findBelow<BuyTownBuildingMaterialPopup>(&stage.root());
    EXPECT_EQ(material.MissingBuildingMatieral, 3);
    auto* price = findBelow<DiamondCostsButton>(material.object());
    EXPECT_EQ(price->Costs(), 30);
    price->buy();
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, 970);
    EXPECT_EQ(kingdom.Data().TownBuildCurrencyAmount, 0);
    pass(2);

    token("Town2").OnSelection();
    pass(0.5);
    price = findBelow<DiamondCostsButton>(&stage.root());
    const double costs = price->Costs();
    EXPECT_NEAR(costs, 98, 2);
    price->buy();
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, 970 - costs);
    pass(2);
    EXPECT_TRUE(shows<BuiltTownViewModel>("Town2"));
    EXPECT_FALSE(popup());
}

TEST_F(TownTokenTest, materialThatComesMeanwhileIsNotSold) {
    openWith(2);
    handler().RequestDisplayPopup(get<PopupCreationService>().CreateKingdomViewLockedPopup());
    token("Town2").OnSelection();
    kingdom.Data().TownBuildCurrencyAmount = 9;
    pass(0.2);
    popup()->close();
    pass(2);
    auto& material = *findBelow<BuyTownBuildingMaterialPopup>(&stage.root());
    EXPECT_EQ(material.property("missing"), "");
    findBelow<DiamondCostsButton>(material.object())->buy();
    EXPECT_EQ(kingdom.Data().TownBuildCurrencyAmount, 4);
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, 0);
    EXPECT_TRUE(town("Town2").TownBuildData->BuildingStarted);
}

TEST_F(TownTokenTest, withoutARoadItNamesTheTownsToBuildFirst) {
    openWith(50);
    token("Town3").OnSelection();
    token("Town3").OnSelection();
    pass(0.5);
    EXPECT_EQ(popup()->property("entryTexts").toStringList(), QStringList("second"));
    popup()->close();
    pass(2);
    EXPECT_FALSE(popup());
}

TEST_F(TownTokenTest, blockedAndLockedTownsDoNothing) {
    townConfig("Town2").building.buildingUnlocked = true;
    openWith(50);
    auto& blocking = services.get<BlockableService>();
    blocking.SetBlockable("TapTownTown3", true);
    token("Town2").OnSelection();
    token("Town3").OnSelection();
    pass(0.5);
    EXPECT_FALSE(popup());
    EXPECT_FALSE(town("Town2").TownBuildData->BuildingStarted);
}

TEST_F(TownTokenTest, withoutItsGateAConstructionStartsAtOnce) {
    gates.conditions = Json::parse(R"({"never": {"Kind": "UnsolvableCondition"}})");
    gates.unlockConditions.set(UnlockConditionType::RealyWantToBuildTownPopup, "never");
    openWith(50);
    token("Town2").OnSelection();
    EXPECT_TRUE(town("Town2").TownBuildData->BuildingStarted);
}

TEST_F(TownTokenTest, aTapOnItsSignIsATapOnTheTown) {
    openWith(0);
    const auto& sign = *qobject_cast<QQuickItem*>(findBelow<MapLabel>(tokens["Town1"])->object());
    const QVector2D end(sign.mapToScene({sign.width() - 10, sign.height() / 2}));
    EXPECT_FALSE(input.isOverInterface(end)) << "the map can be moved there";
    EXPECT_EQ(view.get<Colliders>().firstOn(view.get<Camera>().rayThrough(end)), token("Town1").object());
}

TEST_F(TownTokenTest, tradeIsShownInWholePercents) {
    openWith(0);
    for (const auto& [bonus, text] : {std::pair(0.125f, "+12%"), {0.135f, "+14%"}, {0.f, "+0%"}}) {
        town().TradeBonusFromOtherTowns = bonus;
        EXPECT_EQ(token("Town1").property("tradeBonus"), text);
    }
}

TEST_F(TownTokenTest, standsAtOnceWhenTheMapOpensAndChangesInSight) {
    const auto sizeOf = [](const TownTokenViewModel& token) {
        return token.object()->property("scale").value<QVector3D>().x();
    };
    openWith(5);
    const TownTokenViewModel& space = token("Town2");
    EXPECT_EQ(sizeOf(space), 1);

    get<RegionTownsService>().StartBuildingTown(town("Town2"));
    pass(0.05);
    EXPECT_GT(sizeOf(space), 0.5);
    EXPECT_LT(sizeOf(*findBelow<TownUnderConstructionViewModel>(tokens["Town2"])), 0.5);
    QObject* tapped = view.get<Colliders>().firstOn({{0, 50, 0}, {0, -1, 0}});
    EXPECT_TRUE(findOn<TownUnderConstructionViewModel>(tapped)) << "the old one takes no more taps";
    pass(1);
    EXPECT_EQ(sizeOf(space), 0);
    EXPECT_EQ(sizeOf(token("Town2")), 1);
}

}
}
