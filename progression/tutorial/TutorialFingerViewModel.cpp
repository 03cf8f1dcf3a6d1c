#include "progression/tutorial/TutorialFingerViewModel.h"

#include "core/blocking/BlockableService.h"
#include "engine/data/EnumNames.h"
#include "progression/tutorial/BlockingParts.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/towns/TownData.h"
#include "world/producers/ProducerViewModel.h"

#include <QQuickItem>

namespace Quillmere {

namespace {

/// The part of the window in which no panel lies over a building.
const QRectF openView(0.12, 0.2, 0.76, 0.42);

ProducerData* firstBuilt(const TownData& town) {
    for (ProducerData* producer : town.GetProducerDatas())
        if (producer->OutputLevel > 0) return producer;
    return nullptr;
}

}

void TutorialFingerViewModel::Construct(KingdomDataRepository& kingdom, BuildingViewModelHandler& buildings,
                                        BlockableService& blocking, ConfigService& config) {
    _kingdom = &kingdom.Data();
    _buildings = &buildings;
    _blocking = &blocking;
    _config = &config;
}

void TutorialFingerViewModel::enabled() { start(press()); }

Routine TutorialFingerViewModel::press() {
    co_await seconds(_startTimeOffset);
    while (true) {
        emit animate();
        co_await seconds(_timeOffset);
    }
}

void TutorialFingerViewModel::lateFrame(double) {
    _round = false;
    const QRectF place = _step->isDisplayed() ? findTarget() : QRectF();
    const auto* canvas = qobject_cast<QQuickItem*>(object());
    const QRectF target = place.isEmpty() ? QRectF() : canvas->mapRectFromScene(place);
    if (std::exchange(_target, target) != target) emit targetChanged();
}

QRectF TutorialFingerViewModel::findTarget() {
    const TownData* town = _kingdom->LoadedScenesData->CurrentTown;
    if (const auto* goal = _step->find<SelectProducerTutorialViewModel>())
        return town ? nextOnTheWayTo(*goal, *town) : QRectF();
    // Of controls that open one after the other the last is the nearest to the goal.
    QRectF found;
    if (const auto* allowed = _step->find<ExclusiveBlockableTutorialActivator>())
        for (const QString& id : allowed->ids())
            if (const QRectF place = placeOfControl(id); !place.isEmpty()) found = place;
    return found;
}

QRectF TutorialFingerViewModel::nextOnTheWayTo(const SelectProducerTutorialViewModel& goal, const TownData& town) {
    const ProducerData* wanted = town.GetProducerDataOfLocation(goal._producerID);
    TownBlockableID control = goal._townBlockablesToActivate.at(0);
    if (wanted && !isAffordable(*wanted, control, town)) {
        control = TownBlockableID::TapButton;
        if (wanted->OutputLevel < 1) wanted = firstBuilt(town);
    }
    if (!wanted) return {};
    if (selectedProducer(town) == wanted) return placeOfControl(enumName(control));
    ProducerViewModel* building = _buildings->GetViewModelForLocationID(wanted->ProducerTypeID);
    return building ? placeOfBuilding(*building) : QRectF();
}

bool TutorialFingerViewModel::isAffordable(const ProducerData& producer, TownBlockableID control,
                                           const TownData& town) const {
    if (control == TownBlockableID::TapButton) return true;
    if (control == TownBlockableID::UpgradeProducerWorkerLevelButton)
        return _config->ProducerWorkerCost(producer, producer.WorkerLevel) <= town.GetCurrency(SoftCurrency::Worker);
    return producer.OutputLevelUpgradePossible;
}

QRectF TutorialFingerViewModel::placeOfControl(const QString& id) const {
    for (IBlockable* control : _blocking->Blockables()) {
        if (control->GetBlockableID() != id) continue;
        const auto* component = dynamic_cast<Component*>(control);
        const auto* item = component ? qobject_cast<QQuickItem*>(component->object()) : nullptr;
        if (item && item->isVisible()) return item->mapRectToScene(item->boundingRect());
    }
    return {};
}

QRectF TutorialFingerViewModel::placeOfBuilding(ProducerViewModel& building) {
    const Camera& camera = building.container().get<Camera>();
    const QVector3D heart = building.worldPosition() + QVector3D(0, 3, 0);
    const auto middle = camera.screenPositionOf(heart), side = camera.screenPositionOf(heart + QVector3D(8, 0, 0));
    if (!middle || !side) return {};
    _round = true;
    const qreal radius = side->x() - middle->x();
    const QPointF centre = middle->toPointF();
    leadCameraTo(building, centre, camera.viewport());
    return {centre - QPointF(radius, radius), QSizeF(2 * radius, 2 * radius)};
}

/// Once for every window: where the town ends, the camera may not get all the way.
void TutorialFingerViewModel::leadCameraTo(ProducerViewModel& building, QPointF place, QSizeF window) {
    if (_shown == &building && _shownIn == window) return;
    const QPointF relative(place.x() / window.width(), place.y() / window.height());
    if (openView.contains(relative)) return;
    _shown = &building;
    _shownIn = window;
    building.MoveCameraToViewModel();
}

}
