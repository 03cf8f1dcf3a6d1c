#pragma once

#include "core/blocking/BlockableService.h"
#include "engine/device/Screen.h"
#include "engine/input/Input.h"
#include "engine/random/Random.h"
#include "engine/scene/Stage.h"
#include "production/views/ProducerViewModel.h"
#include "ui/screen/OrientationStateChecker.h"
#include "ui/screen/ScreenPositionsRepository.h"
#include "ui/sound/SoundService.h"
#include "world/camera/CameraInstaller.h"
#include "world/selection/SelectionInstaller.h"
#include "world/testing/TestBluePrints.h"
#include "world/testing/TestWorld.h"

namespace Quillmere {

/// An open town with camera, input and buildings, without a window. Its look
/// decides what stands in it.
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
            world.gates.unlockConditions.set(gate, std::nullopt);
        world.begin();
        Container& base = world.services;
        base.instance(stage);
        base.instance(random);
        base.instance(input);
        base.instance(screen);
        base.instance(orientation);
        base.instance(positions);
        base.instance(blocking);
        base.instance(sounds).as<SoundService>();
        base.instance<FinishedBluePrints>(bluePrints);
        base.instance(world.frames.tweens());
        installCameras(base);
        installSelection(base);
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
    Stage stage{world.frames};
    Input input{world.frames, stage.root()};
    Screen screen;
    OrientationStateChecker orientation{screen, {}};
    ScreenPositionsRepository positions;
    Random random{1};
    BlockableService blocking{{}};
    SilentSounds sounds{world.kingdom, world.clock};
    TestBluePrints bluePrints;
    std::unique_ptr<Container> view;
    QObject* object = nullptr;
};

}
