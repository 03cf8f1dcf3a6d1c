#include "app/testing/TestMapView.h"
#include "app/testing/TestWindow.h"
#include "engine/testing/FiguresInSight.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

constexpr auto map = R"(
    import QtQuick
    import QtQuick3D
    import Fernhallow

    Item {
        anchors.fill: parent

        World {
            id: world

            anchors.fill: parent
            target: rig.target
            distance: rig.distance
            slant: rig.slant

            Ground {}
            TownToken { x: 0; z: 25; locationID: "GrasSettingTown1" }
            TownToken { x: -32; z: -3; locationID: "GrasSettingTown2" }
            TownToken { x: 32; z: -9; locationID: "GrasSettingTown3" }
            TownToken { x: -35; z: -42; locationID: "GrasSettingTown4" }
            TownToken { x: 1; z: -40; locationID: "GrasSettingTownBoss" }
            TownToken { x: 35; z: -48; locationID: "GrasSettingTown5" }
        }
        CameraRig { id: rig; viewport: Qt.size(world.width, world.height) }
        InterfaceCanvas {
            Item { anchors.fill: parent; MapLabelLayer {} }
        }
    }
)";

/// A kingdom with towns in every state.
struct YoungKingdom : TestMapView {
    YoungKingdom(QSize size, QLocale::Language language) : TestMapView(language), window(*this, size) {
        useShippedContent();
        openMap();
        kingdom.Data().TownBuildCurrencyAmount = 1000;
        get<RegionTownsService>().FinishBuildingTownWithDiamonds(start("GrasSettingTown2"));
        start("GrasSettingTown3").TownBuildData->ReadyToFinishBuild = true;
        start("GrasSettingTown4");
        kingdom.Data().TownBuildCurrencyAmount = 10;
        kingdom.Data().HardCurrencyStock = 240;
    }
    TownData& start(const char* id) {
        get<RegionTownsService>().StartBuildingTown(town(id));
        return town(id);
    }

    TestWindow window;
};

struct TownTokenPicturesTest : testing::TestWithParam<WindowCase> {};

TEST_P(TownTokenPicturesTest, everyStateHasItsSign) {
    const auto& [name, size, language] = GetParam();
    YoungKingdom game(size, language);
    QQmlComponent look(&game.stage);
    look.setData(map, {});
    game.stage.make(&look, game.view, {});
    game.window.expectGood(QStringLiteral("towns-on-map-%1").arg(name));
    // On the smallest window signs show less where their neighbours need the room.
    const bool folds = size.width() < 400;
    EXPECT_THAT(
        figuresInSight(game.stage.root()),
        testing::HasSubstr(folds ? "[diamond] [lock-red] [lock]" : "[lock-red] [material] 70 [time] 01:00:00 [lock]"));
}

TEST_P(TownTokenPicturesTest, popupsFit) {
    const auto& [name, size, language] = GetParam();
    YoungKingdom game(size, language);
    auto& popups = game.get<PopupCreationService>();
    TownData& town = game.town("GrasSettingTown5");
    const std::tuple<const char*, PopupViewModel&, const char*> asked[] = {
        {"build-town", popups.CreateBuildTownPopup(town), "[material] 75 [time] 02:00:00"},
        {"buy-material", popups.CreateBuyTownBuildingMaterialPopup(town), "[material] 65 [diamond] 1300"},
        {"reduce-build-time", popups.CreateReduceBuildTimePopup(game.town("GrasSettingTown4")), "[diamond] 36"},
    };
    for (const auto& [what, popup, figures] : asked) {
        game.get<PopupHandler>().RequestDisplayPopup(popup);
        game.window.expectGood(QStringLiteral("popup-%1-%2").arg(what, name));
        EXPECT_THAT(figuresInSight(game.stage.root()), testing::HasSubstr(figures)) << what;
        popup.close();
    }
}

INSTANTIATE_TEST_SUITE_P(, TownTokenPicturesTest, testing::ValuesIn(everyWindow), WindowCase::nameOf);

}
}
