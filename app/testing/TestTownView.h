#pragma once

#include "app/testing/TestWorld.h"
#include "core/blocking/BlockableService.h"
#include "engine/testing/ComesTrue.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/formatting/TimeFormattingService.h"
#include "production/views/SelectedProducer.h"
#include "state/towns/ISelectableObject.h"
#include "ui/back/BackActionService.h"
#include "ui/notifications/NotificationsData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"
#include "ui/screen/ScreenPositionsRepository.h"

namespace Quillmere {

/// An open town with all services that its interface needs. It has no buildings; tests select stand-ins for them.
class TestTownView : public TestWorld {
public:
    explicit TestTownView(QLocale::Language language = QLocale::English, const LocalData& document = {})
        : TestWorld(document, language) {
        openGate(UnlockConditionType::LevelUpBoniCondition);
    }
    ~TestTownView() override {
        Component::tearDownBelow(stage.root());
        frames.remove(view);
    }

    void open(const char* townId = "Town1") {
        begin();
        view.instance(town(townId));
        installOpenTown(view);
        frames.add(view);
    }

    /// Adds a look to the town's view, and returns its T.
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
    /// Runs frames in real time, for answers from the network. Returns false when the condition does not become true in
    /// time.
    bool runUntil(const std::function<bool()>& condition) {
        return comesTrue(condition, [this] { frame(0.01); });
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

    Container view{&services};
    std::unique_ptr<Building> selected;
    std::unique_ptr<Place> place;
};

}
