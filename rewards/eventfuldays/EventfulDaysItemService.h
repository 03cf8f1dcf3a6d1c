#pragma once

#include "engine/events/Listener.h"

namespace Quillmere {

class EventfulDaysService;
class InventoryService;
class PopupCreationService;
class PopupHandler;

/// Asks the player before using the item, and starts the eventful days.
class EventfulDaysItemService : public Listener {
public:
    EventfulDaysItemService(EventfulDaysService& eventfulDays, PopupHandler& popupHandler, PopupCreationService& popups,
                            const InventoryService& inventory)
        : _eventfulDays(eventfulDays), _popupHandler(popupHandler), _popups(popups), _inventory(inventory) {}

    /// Opens the popup before the use. Outside of towns it also says that events take place only in towns.
    void Use(bool usingInTown);

private:
    void begin(bool paidWithDiamonds);

    EventfulDaysService& _eventfulDays;
    PopupHandler& _popupHandler;
    PopupCreationService& _popups;
    const InventoryService& _inventory;
};

}
