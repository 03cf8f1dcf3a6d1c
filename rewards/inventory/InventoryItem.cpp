#include "rewards/inventory/InventoryItem.h"

#include "core/blocking/BlockableService.h"
#include "rewards/displays/RewardTemplate.h"
#include "rewards/inventory/InventoryService.h"
#include "rewards/inventory/PowerUps.h"
#include "state/features/InventoryData.h"
#include "ui/screen/ScreenPositionsRepository.h"

namespace Quillmere {

void InventoryItem::Construct(InventoryService& inventory, const InventoryItemTemplates& templates,
                              BlockableService& blocking, ScreenPositionsRepository& positions,
                              const PowerUps& powerUps, TownData* town) {
    _inventory = &inventory;
    _blocking = &blocking;
    _positions = &positions;
    _powerUps = &powerUps;
    _town = town;
    _name = enumName(_type);
    _atTownHall = !town && PowerUps::BelongsToTownHall(_type);
    const RewardTemplate& look = RewardTemplate::Of(_name);
    _icon = look.RewardImage;
    _nameKey = look.LocalizationID + ".name";
    _descriptionKey = templates.GetArchetypeOf(_name).DescriptionTextLocaID;
    _descriptionParameters = powerUps.DescriptionParameters(_type);
    emit described();
}

void InventoryItem::created() {
    _inventory->GetDataOf(_type).Amount.observe(this, &InventoryItem::count);
    count();
}

void InventoryItem::count() {
    _amount = _inventory->GetDataOf(_type).Amount;
    _costs = int(_inventory->PriceOf(_type));
    emit amountChanged();
}

void InventoryItem::frame(double) {
    if (const bool usable = !_inventory->IsItemCurrentlyUsed(); std::exchange(_usable, usable) != usable)
        emit usableChanged();
    _positions->AddMiddleOf(object(), _name);
}

void InventoryItem::tornDown() { _positions->RemovePosition(_name); }

void InventoryItem::use() {
    if (!_inventory->IsItemCurrentlyUsed() && !_blocking->IsBlockableIDBlocked(_name)) _powerUps->Use(_type, _town);
}

}
