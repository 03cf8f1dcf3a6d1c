#pragma once

#include "production/model/ProductionFactors.h"
#include "progression/actionevents/ActionEventsRepository.h"

namespace Quillmere {

class BuildingViewModelHandler;
class ConfigService;
class EventfulDaysService;
class KingdomData;
class KingdomDataRepository;
class ObjectSelectionService;
class Random;
class TownActionEventsFactory;
class TownData;
class TownService;

/// The operations on the current event. They do nothing when there is none.
class ActionEventsService : public ActionEventBonuses {
public:
    ActionEventsService(ActionEventsRepository& repository, const TownActionEventsFactory& factory,
                        KingdomDataRepository& kingdom, const BuildingViewModelHandler& buildings,
                        const ObjectSelectionService& selection, NotificationsData& notifications,
                        const EventfulDaysService& eventfulDays, const TownService& towns, const ConfigService& config,
                        Random& random);

    const std::shared_ptr<ActionEvent>& Event() const { return _repository.Data(); }
    bool HasEvent() const { return _repository.HasData(); }
    bool IsEventActive() const override { return HasEvent() && Event()->IsActive(); }
    bool IsEventTimeout() const { return HasEvent() && Event()->IsTimeOut(); }
    bool IsEventInCurrentTown() const;
    bool ShouldCreateNotification() const { return IsEventInCurrentTown() && !IsEventActive(); }
    bool ShouldClearEvent() const { return !IsEventInCurrentTown() && openTown() && !IsEventActive(); }
    bool CanCreateEvent() const;
    /// It is the current event, has not started, and its town is open.
    bool IsOffered(const ActionEvent& event) const { return Event().get() == &event && ShouldCreateNotification(); }

    void CreateEvent();
    void ClearEvent();
    /// Starts the event and counts it. Repeated calls for the same event are ignored.
    void StartEvent();
    /// Leads the player to the producer, and starts the event a second later if it is still offered then.
    Routine LeadInto(std::shared_ptr<ActionEvent> chosen);
    void GoToEventProducer() const;

    /// Shows the event's notification again.
    void RequeueEvent();
    void CreateNotificationData();
    void RemoveNotificationData();

    /// The seconds until the first event, and between later ones.
    float FirstEventTime() const;
    float NextEventTime() const;

    double BestProducerMoneyBonus() const { return _bonus.BestProducerMoneyBonus; }
    double BestProducerGloryBonus() const { return _bonus.BestProducerGloryBonus; }
    ActionEventBonus current() const override { return IsEventActive() ? _bonus : ActionEventBonus(); }

private:
    TownData* openTown() const;
    ActionEventBonus bonusOf(const ActionEvent& event) const;

    ActionEventsRepository& _repository;
    const TownActionEventsFactory& _factory;
    KingdomData& _kingdom;
    const BuildingViewModelHandler& _buildings;
    const ObjectSelectionService& _selection;
    NotificationsData& _notifications;
    const EventfulDaysService& _eventfulDays;
    const TownService& _towns;
    const ConfigService& _config;
    Random& _random;
    ActionEventBonus _bonus;
};

}
