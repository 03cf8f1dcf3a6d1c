#include "app/testing/TestWorld.h"
#include "core/blocking/BlockableService.h"
#include "core/messages/MessageKeys.h"
#include "engine/data/EnumNames.h"
#include "engine/scene/Stage.h"
#include "engine/window/Lifecycle.h"
#include "state/saving/DataSaveHandler.h"
#include "ui/back/BackActionService.h"
#include "ui/scenes/SceneLoadingService.h"
#include "world/kingdom/KingdomNavigationHandler.h"
#include "world/kingdom/TownNavigationHandler.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct NavigationTest : testing::Test {
    NavigationTest() {
        world.begin();
        for (TownEvents event : {TownEvents::TownLoading, TownEvents::TownUnloading})
            subscriptions.push_back(world.messages.subscribe(
                event, [this, event](TownData& town) { heard << enumName(event) + " " + town.LocationID; }));
        for (GeneralEvents event : {GeneralEvents::KingdomLoaded, GeneralEvents::KingdomUnLoaded})
            subscriptions.push_back(world.messages.subscribe(event, [this, event] { heard << enumName(event); }));
    }
    static QStringList names(const SceneLoadingOperations& operations) {
        QStringList names;
        for (const SceneLoadingOperation& operation : operations)
            names << operation.sceneName;
        return names;
    }

    TestWorld world;
    Stage stage{world.frames};
    Scenes scenes{stage, world.services};
    BlockableService blockables{{}};
    BackActionService::Settings backKeys;
    BackActionService backActions{backKeys, blockables};
    LoadingSceneData loading;
    LoadedScenesData& place = *world.kingdom.Data().LoadedScenesData;
    SceneLoadingService service{world.services, scenes, world.frames.routines(), world.messages, backActions,
                                loading,        place};
    TownTemplateRepository templates{world.templates.towns};
    Lifecycle lifecycle;
    SaveOrder order;
    DataSaveHandler saving{world.saves, order, world.kingdom, lifecycle};
    TownNavigationHandler towns{templates, place, service, loading, world.messages};
    KingdomNavigationHandler map{place, service, loading, world.messages, saving};
    std::vector<Subscription> subscriptions;
    QStringList heard;
};

TEST_F(NavigationTest, LeadsToTownsAndBack) {
    TownData& town = world.town("Town2");
    const SceneLoadingOperations operations = towns.GetNavigateToTownOperations(town);
    EXPECT_EQ(names(operations), QStringList({"TownView", "GrasSettingTownLayout1"}));
    Container view;
    operations[0].contextAction(view);
    EXPECT_EQ(&view.get<TownData>(), &town);
    EXPECT_EQ(place.CurrentTown, &town);
    EXPECT_EQ(place.LastTownLocationID, "Town2");
    EXPECT_EQ(place.CurrentRegion, town.DataParent);

    EXPECT_EQ(names(map.GetNavigateToKingdomOperations()), QStringList({"RegionView", "MainRegion"}));
    map.GetNavigateToKingdomOperations();
    EXPECT_EQ(place.CurrentTown, nullptr);
    EXPECT_EQ(place.LastTownData, &town);
    EXPECT_EQ(place.CurrentRegion, town.DataParent);
    EXPECT_EQ(heard, QStringList({"TownLoading Town2", "KingdomUnLoaded", "KingdomLoaded", "TownUnloading Town2",
                                  "KingdomLoaded"}));
}

TEST_F(NavigationTest, WaitsForTheViewThatIsComing) {
    loading.ChangingScene = true;
    towns.NavigateToTown(world.town());
    map.NavigateToKingdom();
    EXPECT_EQ(place.CurrentTown, nullptr);
    EXPECT_TRUE(heard.isEmpty());
}

}
}
