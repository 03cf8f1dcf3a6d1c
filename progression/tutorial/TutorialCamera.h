#pragma once

#include "core/kinds/ProducerType.h"
#include "engine/data/Describe.h"
#include "world/camera/CameraFocusPoint.h"

namespace Quillmere {

class BuildingViewModel;
class BuildingViewModelHandler;
class ObjectSelectionService;
class TownData;

/// How the camera goes to a producer.
struct FocusProducer {
    ProducerType _producerType = ProducerType::Undefined;
    float _zoomTime = 1;
    float _moveTime = 1;
    DESCRIBE(_producerType, _zoomTime, _moveTime)
};

/// Shows places of the open town. What isn't there is not shown.
class TutorialCamera {
public:
    TutorialCamera(BuildingViewModelHandler& buildings, CameraFocusPointsRepository& points,
                   ObjectSelectionService& selection)
        : _buildings(buildings), _points(points), _selection(selection) {}

    void Focus(const FocusProducer& producer) const;
    void FocusTownHall(float zoomTime) const;
    void Focus(CameraFocusPointID point, const CameraFocusParameter& way) const;
    /// Closes the panel that would lie over what is shown.
    void deselect(TownData& town) const;

private:
    const BuildingViewModelHandler& _buildings;
    const CameraFocusPointsRepository& _points;
    const ObjectSelectionService& _selection;
};

}
