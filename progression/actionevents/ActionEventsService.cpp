/*
 * Carries out the steps in the life of the one current event: creating, announcing, starting and
 * clearing it. The event is kept in the repository, its announcement in the notifications, and the
 * bonus of the last start in this service. Since the state is derived from the repository and the
 * open town, an offer counts only while its own town is open. Starting from the popup goes through
 * LeadInto(), which checks the offer again after its pause.
 */
#include "progression/actionevents/ActionEventsService.h"

#include "engine/random/Random.h"
#include "production/model/TownService.h"
#include "production/views/SelectedProducer.h"
#include "progression/actionevents/TownActionEventsFactory.h"
#include "rewards/eventfuldays/EventfulDaysService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "world/producers/ProducerViewModel.h"

namespace Quillmere {

ActionEventsService::ActionEventsService(ActionEventsRepository& repository, const TownActionEventsFactory& factory,
                                         KingdomDataRepository& kingdom, const BuildingViewModelHandler& buildings,
                                         const ObjectSelectionService& selection, NotificationsData& notifications,
                                         const EventfulDaysService& eventfulDays, const TownService& towns,
                                         const ConfigService& config, Random& random)
    : _repository(repository),
      _factory(factory),
      _kingdom(kingdom.Data()),
      _buildings(buildings),
      _selection(selection),
      _notifications(notifications),
      _eventfulDays(eventfulDays),
      _towns(towns),
      _config(config),
      _random(random) {}

TownData* ActionEventsService::openTown() const { return _kingdom.LoadedScenesData->CurrentTown; }

bool ActionEventsService::IsEventInCurrentTown() const {
    return HasEvent() && Event()->Target.DataParent == openTown();
}

bool ActionEventsService::CanCreateEvent() const {
    // A town without a built producer has nothing an event could aim at.
    return openTown() && std::ranges::any_of(openTown()->GetProducerDatas(),
                                             [](const ProducerData* producer) { return producer->OutputLevel > 0; });
}

void ActionEventsService::CreateEvent() {
    if (openTown()) _repository.SetData(_factory.GenerateActionEvent(*openTown()));
}

void ActionEventsService::ClearEvent() {
    RemoveNotificationData();
    _repository.SetData(nullptr);
}

void ActionEventsService::StartEvent() {
    // This guard keeps ActionEventsPlayed at one count for one event.
    if (!HasEvent() || IsEventActive()) return;
    RemoveNotificationData();
    _kingdom.ActionEventsPlayed += 1;
    // The bonus has to be ready before SetActive(), because observers called by the activation may
    // already ask for current().
    _bonus = bonusOf(*Event());
    Event()->SetActive(true);
}

ActionEventBonus ActionEventsService::bonusOf(const ActionEvent& event) const {
    TownData& town = *event.Target.DataParent;
    // The rates read below are brought up to date first. With a factor of 200 and 3 money per
    // second, the money bonus is 600.
    _towns.CalculateProductionPerSecond(town);
    const double factor = _config.EventsIncomeFactor();
    return {event.Offered.LevelBonus, event.Offered.WorkerBonus, factor * town.MoneyProductionPerSecond,
            factor * town.GloryProductionPerSecond};
}

// The pointer is taken by value, so the event stays alive during the pause even if the repository
// lets go of it.
Routine ActionEventsService::LeadInto(std::shared_ptr<ActionEvent> chosen) {
    if (!IsOffered(*chosen)) co_return;
    RemoveNotificationData();
    GoToEventProducer();
    co_await seconds(1);
    // During the pause the player may have left the town or the event may have been replaced. This
    // check also ensures that StartEvent(), which takes no event, starts the chosen one.
    if (!IsOffered(*chosen)) co_return;
    // A tap on the ground may have closed the panel with the tap button meanwhile.
    if (selectedProducer(*openTown()) != &chosen->Target) GoToEventProducer();
    StartEvent();
}

void ActionEventsService::GoToEventProducer() const {
    if (!IsEventInCurrentTown()) return;
    ProducerViewModel* building = _buildings.GetViewModelForLocationID(Event()->Target.ProducerTypeID);
    if (!building) return;
    building->ZoomCameraToViewModel(1, QEasingCurve::OutSine);
    ObjectSelectionData& selection = *openTown()->ObjectSelectionData;
    // A selected producer keeps its selection, and just the camera moves to it. Otherwise the
    // flags are set before Select() receives the data.
    if (ObjectSelectionService::IsSelected(*building, selection)) {
        building->MoveCameraToViewModel(1, QEasingCurve::OutSine);
    } else {
        selection.PlaySelectionSound = true;
        selection.FocusBuilding = true;
        _selection.Select(building, selection, true);
    }
}

void ActionEventsService::RequeueEvent() {
    // Removal comes first, because CreateNotificationData() does nothing while a notification of
    // this type exists.
    RemoveNotificationData();
    if (ShouldCreateNotification()) CreateNotificationData();
}

void ActionEventsService::CreateNotificationData() {
    if (!HasEvent() || _notifications.Find(NotificationType::ActionEvent)) return;
    Event()->CurrentNotificationData =
        std::make_shared<NotificationData>(NotificationData{.Type = NotificationType::ActionEvent,
                                                            .Town = Event()->Target.DataParent,
                                                            .Look = "ActionEventPanel.qml",
                                                            .Urgency = 2});
    _notifications.AddDisplayRequestedNotification(Event()->CurrentNotificationData);
}

void ActionEventsService::RemoveNotificationData() {
    _notifications.RemoveAllNotifications(NotificationType::ActionEvent);
}

float ActionEventsService::FirstEventTime() const {
    const QVector2D range = _config.EventsFirstStart();
    return float(_random.between(range.x(), range.y()));
}

float ActionEventsService::NextEventTime() const {
    const bool isEventful = _eventfulDays.IsBonusActive();
    const QVector2D range = isEventful ? _eventfulDays.BonusValue() : _config.EventsNextStart();
    // Outside the eventful days a reversed range stands for a fixed wait: {50, 10} gives 50, while
    // {180, 360} gives a random value between the two.
    return !isEventful && range.x() > range.y() ? range.x() : float(_random.between(range.x(), range.y()));
}

}
