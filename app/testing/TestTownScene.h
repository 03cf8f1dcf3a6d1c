#pragma once

#include "app/testing/TestBluePrints.h"
#include "app/testing/TestWorld.h"
#include "core/blocking/BlockableService.h"
#include "engine/device/Screen.h"
#include "engine/input/Input.h"
#include "engine/random/Random.h"
#include "engine/scene/Stage.h"
#include "ui/screen/OrientationStateChecker.h"
#include "ui/screen/ScreenPositionsRepository.h"
#include "ui/sound/SoundService.h"
#include "world/camera/CameraInstaller.h"
#include "world/producers/ProducerViewModel.h"
#include "world/selection/SelectionInstaller.h"

namespace Quillmere {

/// An open town with camera, input and buildings, without a window. Its look defines the content.
struct TestTownScene {
    struct SilentSounds : SoundService {
        using SoundService::SoundService;
        void start(SoundSource&, const QString& clip) override { played << clip; }
        QStringList played;
    };

    ~TestTownScene() {
        if (view) close();
    }

    void begin() {
        for (auto gate : {UnlockConditionType::TownZoom, UnlockConditionType::TownScrolling,
                          UnlockConditionType::ProducerFocusOnSelection, UnlockConditionType::ProductPaths})
            world.openGate(gate);
        world.services.without<SoundService>().instance(sounds).as<SoundService>();
        world.services.without<FinishedBluePrints>().instance<FinishedBluePrints>(bluePrints);
        world.begin();
    }

    void open(TownData& town, const Look& look, const QVariantMap& properties = {}) {
        view = std::make_unique<Container>(&world.services);
        view->instance(town);
        installTownCamera(*view);
        installTownSelection(*view);
        world.frames.add(*view);
        object = &stage.make(look, *view, {.properties = properties});
        pass(0.02);
    }
    void close() {
        Component::tearDownBelow(*object);
        world.frames.remove(*view);
        view->dispose();
        delete object;
        view.reset();
    }

    void pass(double seconds) { world.frame(seconds), sounds.LateTick(); }

    TestWorld world;
    Stage& stage = world.stage;
    Input& input = world.input;
    Screen& screen = world.screen;
    ScreenPositionsRepository& positions = world.get<ScreenPositionsRepository>();
    BlockableService& blocking = world.get<BlockableService>();
    SilentSounds sounds{world.kingdom, world.clock};
    TestBluePrints bluePrints;
    std::unique_ptr<Container> view;
    QObject* object = nullptr;
};

}
