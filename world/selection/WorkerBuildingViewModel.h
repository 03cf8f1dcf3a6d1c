#pragma once

#include "core/blocking/TownBlockableID.h"
#include "engine/data/EnumNames.h"
#include "world/selection/BuildingViewModel.h"
#include "world/selection/SelectableID.h"

namespace Quillmere {

/// The building where the town's workers are managed.
class WorkerBuildingViewModel : public BuildingViewModel {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(const Services& services) { setServices(services); }

    QString GetSelectableID() const override { return enumName(SelectableID::WorkerBuilding) + object()->objectName(); }

protected:
    INJECT(WorkerBuildingViewModel)

    QString selectionBlockableID() const override { return enumName(TownBlockableID::WorkerBuildingSelection); }
    QString deselectionBlockableID() const override { return enumName(TownBlockableID::WorkerBuildingDeselection); }
    QString ClickClip() const override { return "worker-building"; }
};

}
