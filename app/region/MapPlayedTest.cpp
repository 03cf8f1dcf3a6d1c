#include "app/testing/Traveller.h"
#include "core/time/TimeSyncService.h"
#include "engine/testing/FiguresInSight.h"
#include "world/kingdom/RegionTownsService.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

/// Tests travelling from town to town over the map of the kingdom.
struct MapPlayedTest : testing::Test, Traveller {
    MapPlayedTest() { isPupil = false; }

    bool isOpen(const char* scene) { return game->scenes().find(scene) && game->isPlaying(); }

    void growFirstTown() {
        base().get<SoftCurrencyService>().AddCurrency(town(), SoftCurrency::Glory, 1e6);
        ASSERT_GE(town().Level, 12);
    }
    void buildTown(const char* id) {
        TownData& town = *kingdom().GetTownDataOfLocation(id);
        kingdom().TownBuildCurrencyAmount = 1000;
        auto& towns = base().get<RegionTownsService>();
        towns.CheckTownBuildingPossible(town);
        towns.StartBuildingTown(town);
        towns.FinishBuildingTownWithDiamonds(town);
        ASSERT_TRUE(town.TownBuildData->Built);
    }
    void openMap() {
        pursue({"map"}, [&] { return isOpen("RegionView"); });
        watch(1000);
    }
    /// Taps a town by the button of its sign.
    void tapTown(const QString& name) {
        const auto place = waitForStill([&]() -> std::optional<QPointF> {
            const QQuickItem* sign = findSign(screen(), name);
            return sign ? std::optional(sign->mapToScene({20, sign->height() / 2})) : std::nullopt;
        });
        ASSERT_TRUE(place);
        tap(*place);
    }
    static QQuickItem* findSign(QQuickItem& place, const QString& name) {
        if (!place.isVisible()) return nullptr;
        if (place.property("title") == name && place.inherits("QQuickRectangle")) return &place;
        for (QQuickItem* child : place.childItems())
            if (QQuickItem* found = findSign(*child, name)) return found;
        return nullptr;
    }
};

TEST_F(MapPlayedTest, leadsAcrossTheMapIntoAnotherTownAndGoesOnThereAfterARestart) {
    start();
    press("map");
    EXPECT_TRUE(waitFor([&] { return offers("close"); })) << "the map is locked at first";
    keepPicture("map-locked");
    goBack();

    growFirstTown();
    buildTown("GrasSettingTown2");
    // The new town unlocks the daily presents, whose card opens by itself.
    ASSERT_TRUE(waitFor([&] { return shown<DailyBonusCard>(); }));
    leave();
    kingdom().HardCurrencyStock = 21;
    kingdom().TownBuildCurrencyAmount = 34;
    openMap();
    keepPicture("map");
    EXPECT_THAT(figuresInSight(screen()), testing::HasSubstr("[diamond] 21 [material] 34"));
    EXPECT_LE(visibleModels(), 120);
    for (const auto& [name, size] :
         {std::pair("tall", QSize(608, 1080)), {"tablet", {1024, 768}}, {"small", {360, 640}}, {"wide", {1280, 720}}}) {
        game->window().resize(size);
        watch(1000);
        keepPicture(qPrintable(QString("map-%1").arg(name)));
    }

    tapTown("Hammerwick");
    ASSERT_TRUE(waitFor([&] { return isOpen("TownView"); }));
    EXPECT_EQ(town().LocationID, "GrasSettingTown2");
    watch(1000);
    keepPicture("second-town");

    game.reset();
    start();
    ASSERT_TRUE(isOpen("TownView"));
    EXPECT_EQ(town().LocationID, "GrasSettingTown2");

    openMap();
    game.reset();
    start();
    EXPECT_TRUE(isOpen("RegionView"));
    pursue({"home"}, [&] { return isOpen("TownView"); });
    EXPECT_EQ(town().LocationID, "GrasSettingTown2");
}

}
}
