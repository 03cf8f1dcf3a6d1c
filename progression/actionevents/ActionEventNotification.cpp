/*
 * Holds on to the event that is current when the panel is constructed, and opens its popup on
 * request.
 */
#include "progression/actionevents/ActionEventNotification.h"

#include "progression/actionevents/ActionEventsService.h"
#include "state/towns/ProducerData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void ActionEventNotification::Construct(const ActionEventsService& events, PopupCreationService& popups,
                                        PopupHandler& popupHandler) {
    _events = &events;
    _popups = &popups;
    _popupHandler = &popupHandler;
    _event = events.Event();
    if (_event) _producerType = int(_event->Target.ProducerTypeID);
    emit described();
}

void ActionEventNotification::openPopup() {
    // The panel may still be there when its offer has ended, so an event that has started, was
    // replaced or lies outside the open town gets no popup.
    if (!_event || !_events->IsOffered(*_event)) return;
    if (_event->CurrentPopup) _popupHandler->RemovePopup(_event->CurrentPopup.get());
    _event->CurrentPopup = &_popups->CreateActionEventPopup(_event);
    _popupHandler->RequestDisplayPopup(*_event->CurrentPopup);
}

}
