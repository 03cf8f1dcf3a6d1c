#pragma once

#include "engine/events/Listener.h"

namespace Quillmere {

class EventfulDaysService;
class InventoryService;
class PopupCreationService;
class PopupHandler;

/// Starts eventful days for those who agree.
class EventfulDaysItemService : public Listener {
public:
    EventfulDaysItemService(EventfulDaysService& eventfulDays, PopupHandler& popupHandler, PopupCreationService& popups,
                            const InventoryService& inventory)
        : _eventfulDays(eventfulDays), _popupHandler(popupHandler), _popups(popups), _inventory(inventory) {}

    /// Events take place in towns: who is in none is told so.
    void Use(bool usingInTown);

private:
    void begin(bool paidWithDiamonds);

    EventfulDaysService& _eventfulDays;
    PopupHandler& _popupHandler;
    PopupCreationService& _popups;
    const InventoryService& _inventory;
};

}
