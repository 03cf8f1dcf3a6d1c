#include "ui/scenes/SceneLoadingService.h"
#include "core/blocking/BlockableService.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/ManualClock.h"
#include "state/kingdom/LoadedScenesData.h"
#include "ui/back/BackActionService.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct SceneLoadingServiceTest : testing::Test, Listener {
    SceneLoadingServiceTest() {
        base.instance(stage);
        for (const char* name : {"A", "B", "X", "Y"})
            scenes.define(name, look());
        messages.AddListener(GeneralEvents::SceneLoaded, this, &SceneLoadingServiceTest::loaded);
        messages.AddListener(GeneralEvents::SceneUnloaded, this, &SceneLoadingServiceTest::unloaded);
    }

    QQmlComponent* look() {
        auto* component = new QQmlComponent(&stage, &stage);
        component->setData("import QtQuick\nItem {}", QUrl());
        return component;
    }
    void loaded(const QString& scene) { story << "+" + scene; }
    void unloaded(const QString& scene) { story << "-" + scene; }
    QStringList finish() {
        for (int i = 0; i < 30; ++i)
            frames.run(0.02);
        return std::exchange(story, {});
    }

    ManualClock clock;
    Frames frames{clock};
    Stage stage{frames};
    Container base;
    Scenes scenes{stage, base};
    MessagingService messages;
    BlockableService blockables{{}};
    BackActionService::Settings backKeys;
    BackActionService backActions{backKeys, blockables};
    LoadingSceneData loading;
    LoadedScenesData record;
    SceneLoadingService service{base, scenes, frames.routines(), messages, backActions, loading, record};
    QStringList story;
};

TEST_F(SceneLoadingServiceTest, aChangeReplacesAllButTheBaseScenes) {
    service.ChangeScenes(QStringList{"X", "Y"});
    finish();
    service.ChangeScenes({{.sceneName = "A", .isBaseScene = true}, {.sceneName = "B"}});
    EXPECT_TRUE(loading.ChangingScene);
    EXPECT_EQ(finish(), QStringList({"-X", "-Y", "+A", "+B"}));
    EXPECT_FALSE(loading.ChangingScene);
    EXPECT_EQ(record.LoadedBaseScenes, QStringList("A"));
    service.ChangeScenes(QStringList());
    EXPECT_EQ(finish(), QStringList("-B"));
}

TEST_F(SceneLoadingServiceTest, theBackKeyUnloadsWhatWasLoadedOnTop) {
    service.ChangeScenes(QStringList("A"));
    service.LoadScenes(QStringList{"X", "Y"}); // waits its turn
    EXPECT_EQ(finish(), QStringList({"+A", "+X", "+Y"}));
    backActions.PerformBackAction();
    EXPECT_EQ(finish(), QStringList({"-X", "-Y"}));
    backActions.PerformBackAction();
    EXPECT_EQ(finish(), QStringList());
}

TEST_F(SceneLoadingServiceTest, aChangeTakesTheBackActionsOfTheScenesItUnloads) {
    service.LoadScenes(QStringList("X"));
    service.ChangeScenes(QStringList("B"));
    EXPECT_EQ(finish(), QStringList({"+X", "-X", "+B"}));
    backActions.PerformBackAction();
    EXPECT_EQ(finish(), QStringList());
}

TEST_F(SceneLoadingServiceTest, aListenerThatFailsHoldsUpNoScene) {
    const CapturedLog log;
    const auto fails = [](const QString&) { throw std::runtime_error("no use"); };
    const Subscription failing = messages.subscribe(GeneralEvents::SceneLoaded, fails);
    service.ChangeScenes(QStringList{"X", "Y"});
    EXPECT_EQ(finish(), QStringList({"+X", "+Y"}));
    EXPECT_FALSE(loading.ChangingScene);
}

TEST_F(SceneLoadingServiceTest, aSceneThatCannotBeLoadedIsSkipped) {
    service.ChangeScenes(QStringList{"Nowhere", "B"});
    EXPECT_EQ(finish(), QStringList("+B"));
    EXPECT_EQ(record.LoadedScenes, QStringList("B"));
}

}
}
