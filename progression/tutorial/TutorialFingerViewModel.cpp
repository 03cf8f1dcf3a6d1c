/*
 * Works out in every frame where the tutorial finger should point, and leads the camera there when
 * the place is out of the way. lateFrame calls findTarget, which chooses by the parts of the step:
 * a producer to select, a town to tap or a list of allowed controls. The search yields a rectangle
 * in scene units, which lateFrame maps to the units of this item. _round and _saves are set on the
 * way as side results, so they are reset before each search. Construct has to run first, since it
 * fills the pointers that the search uses.
 */
#include "progression/tutorial/TutorialFingerViewModel.h"

#include "core/blocking/BlockableService.h"
#include "engine/data/EnumNames.h"
#include "progression/tutorial/BlockingParts.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/towns/TownData.h"
#include "ui/screen/ScreenPositionKey.h"
#include "ui/screen/ScreenPositionsRepository.h"
#include "world/camera/CameraService.h"
#include "world/producers/ProducerViewModel.h"

#include <QQuickItem>

namespace Quillmere {

namespace {

// The shares of the screen in which the finger can point at a building or a town: the middle of the area that panels
// leave free. The map only moves up and down.
const QRectF middleOfTown(0.25, 0.2, 0.5, 0.37);
// Given as left, top, width and height: the map allows 0.08 to 0.92 across and 0.2 to 0.62 down, a
// town 0.25 to 0.75 and 0.2 to 0.57.
const QRectF middleOfMap(0.08, 0.2, 0.84, 0.42);
// Longer than the one second that the move to a town takes, so that such a move can end before the
// next one begins.
constexpr double secondsBetweenLeads = 1.5;

// Takes the first producer in the town's own order whose output level is above 0, or null when
// nothing is built.
ProducerData* firstBuilt(const TownData& town) {
    for (ProducerData* producer : town.GetProducerDatas())
        if (producer->OutputLevel > 0) return producer;
    return nullptr;
}

}

void TutorialFingerViewModel::Construct(KingdomDataRepository& kingdom, BuildingViewModelHandler& buildings,
                                        BlockableService& blocking, ConfigService& config,
                                        ScreenPositionsRepository& positions, CameraService& camera) {
    _kingdom = &kingdom.Data();
    _buildings = &buildings;
    _blocking = &blocking;
    _config = &config;
    _positions = &positions;
    _camera = &camera;
}

void TutorialFingerViewModel::enabled() { start(press()); }

// Raises the first press after 0.5 seconds and then one every 0.9 seconds, whether or not there is
// a target. The loop has no end of its own and runs until the routine is stopped.
Routine TutorialFingerViewModel::press() {
    co_await seconds(startTimeOffset);
    while (true) {
        emit animate();
        co_await seconds(timeOffset);
    }
}

void TutorialFingerViewModel::lateFrame(double seconds) {
    _cameraRest -= seconds;
    _round = false;
    // The old value is put aside because the search starts from false. savesChanged is then raised
    // only when the outcome differs from the last frame, and not for the reset.
    const bool saved = std::exchange(_saves, false);
    // A step that isn't displayed gets an empty target without a search, so the camera isn't led
    // either.
    const QRectF place = _step->isDisplayed() ? findTarget() : QRectF();
    if (_saves != saved) emit savesChanged();
    const auto* canvas = qobject_cast<QQuickItem*>(object());
    const QRectF target = place.isEmpty() ? QRectF() : canvas->mapRectFromScene(place);
    if (std::exchange(_target, target) != target) emit targetChanged();
}

// The order of the cases decides when a step has several of these parts: the producer comes before
// the town, and the town before the allowed controls.
QRectF TutorialFingerViewModel::findTarget() {
    const TownData* town = _kingdom->LoadedScenesData->CurrentTown;
    if (const auto* goal = _step->find<SelectProducerTutorialViewModel>())
        return town ? nextOnTheWayTo(*goal, *town) : QRectF();
    if (const auto* goal = _step->find<TapTownTutorialViewModel>()) return placeOfTown(goal->_townID);
    const auto* goal = _step->find<ExclusiveBlockableTutorialActivator>();
    const QStringList allowed = goal ? goal->allowed() : QStringList();
    // Each control opens the next one, so the last visible control is the nearest to the goal.
    for (auto id = allowed.crbegin(); id != allowed.crend(); ++id)
        if (const QRectF place = placeOfControl(*id); !place.isEmpty()) return place;
    // Reached only when none of the allowed controls is visible. The building is then the way in,
    // provided that selecting the town hall is allowed.
    BuildingViewModel* townHall = _buildings->TownHallViewModel;
    const bool leadsToTownHall = townHall && allowed.contains(enumName(TownBlockableID::TownHallSelection));
    return leadsToTownHall ? placeOfBuilding(*townHall) : QRectF();
}

// Picks a building and a control on it, then points at the control if that building is already
// selected and at the building if not. Say the goal is an upgrade that can't be paid: a producer
// at level 2 stays the target, but with its tap button. At level 0 the first built producer takes
// its place and _saves becomes true.
QRectF TutorialFingerViewModel::nextOnTheWayTo(const SelectProducerTutorialViewModel& goal, const TownData& town) {
    const ProducerData* wanted = town.GetProducerDataOfLocation(goal._producerID);
    TownBlockableID control = goal._townBlockablesToActivate.at(0);
    if (wanted && !isAffordable(*wanted, control, town)) {
        control = TownBlockableID::TapButton;
        _saves = wanted->OutputLevel < 1;
        if (_saves) wanted = firstBuilt(town);
    }
    // Null when the town has no such producer, or when money is needed and nothing is built yet.
    if (!wanted) return {};
    if (selectedProducer(town) == wanted) return placeOfControl(enumName(control));
    ProducerViewModel* building = _buildings->GetViewModelForLocationID(wanted->ProducerTypeID);
    return building ? placeOfBuilding(*building) : QRectF();
}

bool TutorialFingerViewModel::isAffordable(const ProducerData& producer, TownBlockableID control,
                                           const TownData& town) const {
    if (control == TownBlockableID::TapButton) return true;
    // Workers are the price here, and having exactly as many as needed is enough.
    if (control == TownBlockableID::UpgradeProducerWorkerLevelButton)
        return _config->ProducerWorkerCost(producer, producer.WorkerLevel) <= town.GetCurrency(SoftCurrency::Worker);
    return producer.OutputLevelUpgradePossible;
}

// Goes on past controls with the right ID that are hidden or have no item, so another one with the
// same ID can still be found. The result is in scene units, and empty when none is visible.
QRectF TutorialFingerViewModel::placeOfControl(const QString& id) const {
    for (IBlockable* control : _blocking->Blockables()) {
        if (control->GetBlockableID() != id) continue;
        const auto* component = dynamic_cast<Component*>(control);
        const auto* item = component ? qobject_cast<QQuickItem*>(component->object()) : nullptr;
        if (item && item->isVisible()) return item->mapRectToScene(item->boundingRect());
    }
    return {};
}

QRectF TutorialFingerViewModel::placeOfBuilding(BuildingViewModel& building) {
    const Camera& camera = building.container().get<Camera>();
    const QVector3D heart = building.worldPosition() + QVector3D(0, 3, 0);
    // The second point lies 8 units to the side, so the radius follows the zoom: with the middle
    // at x = 400 and the side at x = 460 it is 60.
    const auto middle = camera.screenPositionOf(heart), side = camera.screenPositionOf(heart + QVector3D(8, 0, 0));
    if (!middle || !side) return {};
    return circleAround(middle->toPointF(), side->x() - middle->x(), middleOfTown,
                        [&] { building.MoveCameraToViewModel(); });
}

QRectF TutorialFingerViewModel::placeOfTown(const QString& locationID) {
    const QString key = enumName(ScreenPositionKey::RegionTown) + "_" + locationID;
    if (!_positions->HasKey(key)) return {};
    const auto& town = _positions->GetPosition(key);
    // The radius is needed in scene units, so it grows with the item: at a scale of 1.5 it is 105.
    const qreal radius = 70 * qobject_cast<QQuickItem*>(object())->scale();
    return circleAround(town.ScreenPosition.toPointF(), radius, middleOfMap,
                        [&] { _camera->MoveTo(town.WorldPosition, 1, QEasingCurve::OutSine); });
}

/// The camera is led again and again while the place is out of sight, for every selection moves it elsewhere.
QRectF TutorialFingerViewModel::circleAround(QPointF centre, qreal radius, const QRectF& open,
                                             const std::function<void()>& leadCamera) {
    const auto* canvas = qobject_cast<QQuickItem*>(object());
    const QPointF place = canvas->mapFromScene(centre);
    // The centre is compared in shares of the item. On a canvas of 1000 by 600, the point (100,
    // 300) becomes (0.1, 0.5): outside middleOfTown, so the camera is led, but inside middleOfMap.
    if (_cameraRest <= 0 && !open.contains(place.x() / canvas->width(), place.y() / canvas->height())) {
        _cameraRest = secondsBetweenLeads;
        leadCamera();
    }
    // Set only here, so buildings and towns are round while controls keep their rectangle. The
    // circle is returned even when the camera has just been led, so the target follows the place
    // as it moves.
    _round = true;
    return {centre - QPointF(radius, radius), QSizeF(2 * radius, 2 * radius)};
}

}
