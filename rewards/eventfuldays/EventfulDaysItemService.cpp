#include "rewards/eventfuldays/EventfulDaysItemService.h"

#include "rewards/eventfuldays/EventfulDaysService.h"
#include "rewards/eventfuldays/UseEventfulDaysPopup.h"
#include "rewards/inventory/InventoryService.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void EventfulDaysItemService::Use(bool usingInTown) {
    constexpr auto Item = InventoryItemType::EventfulDays;
    const double costs = _inventory.PriceOf(Item);
    PopupViewModel& popup = _popups.CreateUseEventfulDaysPopup(
        {{{_inventory.GetUseDataOf(Item), [this, costs] { begin(costs > 0); }}, costs, true},
         _eventfulDays.BonusTime,
         usingInTown});
    popup.OnCancel.add(*this, [this] { _inventory.SetNoItemCurrentlyUsed(); });
    _popupHandler.RequestDisplayPopup(popup);
    _inventory.SetItemCurrentlyUsed(Item);
}

void EventfulDaysItemService::begin(bool paidWithDiamonds) {
    _eventfulDays.GrantBonus();
    _inventory.CountUse(InventoryItemType::EventfulDays, paidWithDiamonds);
    _inventory.SetNoItemCurrentlyUsed();
}

}
