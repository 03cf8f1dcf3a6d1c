#include "app/testing/TestMapView.h"
#include "app/testing/TestWindow.h"
#include "production/chains/TradeNetworkData.h"
#include "world/camera/RegionViewCameraHandler.h"
#include "world/tokens/MapLabel.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

constexpr auto wholeMap = R"(
    import QtQuick
    import Fernhallow

    Item {
        anchors.fill: parent

        InterfaceCanvas { z: 1; Item { anchors.fill: parent; MapLabelLayer {} } }
        MapWorld {
            id: world

            anchors.fill: parent
            target: rig.target
            distance: rig.distance
            slant: rig.slant

            MainRegionScene {}
        }
        CameraRig { id: rig; viewport: Qt.size(world.width, world.height) }
    }
)";

/// The shipped map with every town built, at the first zoom.
struct MapLayoutTest : testing::TestWithParam<QSize>, TestMapView {
    MapLayoutTest() : TestMapView(QLocale::German) {
        stage.root().setSize(GetParam());
        useShippedContent();
        openMap();
        kingdom.Data().HardCurrencyStock = 1e9;
        buildAll(3, 1, 0);
        BossTownData& dragon = bossTowns.Data().GetBossTownData(BossTownType::GrasSettingBoss);
        dragon.NextSettingUnlocked = true;
        dragon.RegionUnlockAnimationPlayed = true;
        const TradeNetworkData& trade = *kingdom.Data().TradeNetwork;
        for (TradeRoadData* road : trade.GetOutputRoads("GrasSettingTownBoss")) {
            road->TradeBonus = 2.9f;
            trade.GetRoad(road->EndTown.LocationID, "GrasSettingTownBoss")->TradeBonus = 0;
        }
        look.setData(wholeMap, {});
        stage.make(&look, view, {});
    }

    /// Checks the labels on screen, and returns the number of towns whose names can be read.
    int expectNothingCovered() {
        const auto& place = get<MapLabelPlace>();
        std::vector<QRectF> areas;
        int names = 0;
        for (const MapLabel* label : place.labels) {
            const auto& item = *qobject_cast<QQuickItem*>(label->object());
            const QRectF drawn(item.position(), item.size());
            const bool isSeen = item.isVisible() && item.opacity() > 0 && place.item->boundingRect().intersects(drawn);
            if (isSeen) areas.push_back(drawn);
            if (const QRectF town = label->areaOfTown(); place.item->boundingRect().intersects(town))
                areas.push_back(town);
            names += isSeen && label->target() && drawn.width() > 50;
        }
        for (std::size_t i = 0; i < areas.size(); ++i)
            for (std::size_t j = 0; j < i; ++j)
                EXPECT_FALSE(areas[i].intersects(areas[j])) << areas[i].x() << ", " << areas[i].y();
        return names;
    }

    TestWindow window{*this, GetParam()};
    QQmlComponent look{&stage};
};

TEST_P(MapLayoutTest, nothingCoversAnythingElseInEitherRegion) {
    for (const auto& [region, z, names] : {std::tuple("vale", 0, 8), {"isles", -145, 6}}) {
        SCOPED_TRACE(region);
        run(1);
        view.get<RegionViewCameraHandler>().MoveTo({0, 0, float(z)}, 0.1f, QEasingCurve::Linear);
        run(2);
        const Picture picture(window, 0.2);
        picture.save(QString(PICTURES "/map-%1-%2.png").arg(region).arg(GetParam().width()));
        EXPECT_EQ(picture.faults(), "");
        EXPECT_GE(expectNothingCovered(), names);
    }
}

INSTANTIATE_TEST_SUITE_P(Windows, MapLayoutTest,
                         testing::Values(QSize(1280, 720), QSize(1024, 768), QSize(640, 360), QSize(360, 640),
                                         QSize(608, 1080)),
                         [](const auto& info) { return "wide" + std::to_string(info.param.width()); });

}
}
