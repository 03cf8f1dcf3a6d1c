#pragma once

#include "core/blocking/BlockableService.h"
#include "engine/device/Screen.h"
#include "engine/random/Random.h"
#include "engine/scene/Stage.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/formatting/TimeFormattingService.h"
#include "production/views/SelectedProducer.h"
#include "progression/notifications/NotificationsData.h"
#include "state/ISelectableObject.h"
#include "ui/back/BackActionService.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"
#include "ui/screen/OrientationStateCanvasScaleAdjuster.h"
#include "ui/screen/OrientationStateChecker.h"
#include "ui/screen/ScreenPositionsRepository.h"
#include "ui/texts/Localizer.h"
#include "world/selection/SelectionInstaller.h"
#include "world/testing/TestWorld.h"
#include "world/towns/TownHudInstaller.h"

namespace Quillmere {

/// An open town with all that its interface asks for. It has no buildings: those that tests select stand in for them.
class TestTownView : public TestWorld {
public:
    explicit TestTownView(QLocale::Language language = QLocale::English, const LocalData& document = {})
        : TestWorld(document), localizer(language) {}
    ~TestTownView() { frames.remove(view); }

    void open(const char* townId = "Town1") {
        prepare();
        begin();
        view.instance(town(townId));
        installOpenTown(view);
        frames.add(view);
    }

    /// What the interface over towns and the map asks for.
    void prepare() {
        services.instance(stage);
        services.instance(localizer);
        services.instance(frames.tweens());
        services.instance(screen);
        services.instance(random);
        services.instance<Clock>(clock);
        services.value(BlockableService::Settings());
        services.single<BlockableService>();
        services.value(BackActionService::Settings());
        services.single<BackActionService>();
        services.value(OrientationStateChecker::Settings());
        services.single<OrientationStateChecker>();
        services.value(OrientationStateCanvasScaleAdjuster::Settings());
        services.single<ScreenPositionsRepository>();
        services.single<CurrencyFormattingService>();
        services.single<TimeFormattingService>();
        gates.unlockConditions.set(UnlockConditionType::LevelUpBoniCondition, std::nullopt);
        services.single<AsyncProcessor>();
        services.single<PopupHandler>();
        services.single<PopupCreationService>();
        services.single<NotificationsData>();
        installHud(services);
        installSelection(services);
    }

    /// The T of a look that stands in the town's view.
    template<class T>
    T& add(const QByteArray& qml) {
        auto* look = new QQmlComponent(&stage, &stage);
        look->setData("import QtQuick\nimport Fernhallow\nItem { " + qml + " }", QUrl());
        return create<T>(view, look, &stage.root());
    }

    void select(ProducerType type) {
        selected = std::make_unique<Building>(type);
        view.get<TownData>().ObjectSelectionData->SelectedObject = selected.get();
    }
    void select(const QString& selectableID) {
        place = std::make_unique<Place>(selectableID);
        view.get<TownData>().ObjectSelectionData->SelectedObject = place.get();
    }
    void deselect() { view.get<TownData>().ObjectSelectionData->SelectedObject = nullptr; }

    void run(double seconds, double step = 0.05) {
        for (double time = 0; time < seconds - step / 2; time += step)
            frame(step);
    }

    struct Building : ISelectableObject, ISelectableProducer {
        explicit Building(ProducerType type) : type(type) {}
        void OnSelection() override {}
        QString GetSelectableID() const override { return enumName(type); }
        ProducerType SelectedProducerType() const override { return type; }
        ProducerType type;
    };

    struct Place : ISelectableObject {
        explicit Place(const QString& id) : id(id) {}
        void OnSelection() override {}
        QString GetSelectableID() const override { return id; }
        QString id;
    };

    Localizer localizer;
    Screen screen;
    Random random{1};
    Container view{&services};
    Stage stage{frames};
    std::unique_ptr<Building> selected;
    std::unique_ptr<Place> place;
};

}
