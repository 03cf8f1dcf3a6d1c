#pragma once

#include "core/blocking/TownBlockableID.h"
#include "engine/scene/Component.h"
#include "progression/tutorial/TutorialViewModel.h"

#include <QRectF>

namespace Quillmere {

class BlockableService;
class BuildingViewModel;
class BuildingViewModelHandler;
class CameraService;
class ConfigService;
class KingdomData;
class KingdomDataRepository;
class ProducerData;
class ScreenPositionsRepository;
class SelectProducerTutorialViewModel;
class TownData;

/// The finger that shows what to press next. From any state of the screen it leads to the goal of its step: select the
/// building, press the button, and tap for money when there is too little.
class TutorialFingerViewModel : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::TutorialViewModel* step MEMBER _step)
    /// The area of the target, in units of the item of this component. Empty without a target.
    Q_PROPERTY(QRectF target MEMBER _target NOTIFY targetChanged)
    Q_PROPERTY(bool round MEMBER _round NOTIFY targetChanged)
    /// Whether the step's building cannot be paid yet, so that the finger points at a building that earns money.
    Q_PROPERTY(bool saves MEMBER _saves NOTIFY savesChanged)
public:
    void Construct(KingdomDataRepository& kingdom, BuildingViewModelHandler& buildings, BlockableService& blocking,
                   ConfigService& config, ScreenPositionsRepository& positions, CameraService& camera);

signals:
    void targetChanged();
    void savesChanged();
    /// Raised when the finger makes a press.
    void animate();

protected:
    INJECT(TutorialFingerViewModel)
    void enabled() override;
    void lateFrame(double seconds) override;

private:
    Routine press();
    QRectF findTarget();
    QRectF nextOnTheWayTo(const SelectProducerTutorialViewModel& goal, const TownData& town);
    bool isAffordable(const ProducerData& producer, TownBlockableID control, const TownData& town) const;
    QRectF placeOfControl(const QString& id) const;
    QRectF placeOfBuilding(BuildingViewModel& building);
    QRectF placeOfTown(const QString& locationID);
    /// Leads the camera while the centre is not in the open part of the screen, which is given in shares of its size.
    QRectF circleAround(QPointF centre, qreal radius, const QRectF& open, const std::function<void()>& leadCamera);

    TutorialViewModel* _step = nullptr;
    const KingdomData* _kingdom = nullptr;
    const BuildingViewModelHandler* _buildings = nullptr;
    const BlockableService* _blocking = nullptr;
    const ConfigService* _config = nullptr;
    const ScreenPositionsRepository* _positions = nullptr;
    const CameraService* _camera = nullptr;
    QRectF _target;
    bool _round = false;
    bool _saves = false;
    static constexpr double startTimeOffset = 0.5;
    static constexpr double timeOffset = 0.9;
    /// Seconds until the camera may be led again.
    double _cameraRest = 0;
};

}
