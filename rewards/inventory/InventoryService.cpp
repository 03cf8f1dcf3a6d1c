#include "rewards/inventory/InventoryService.h"

#include "state/InventoryData.h"
#include "state/ManagerUseData.h"

namespace Quillmere {

InventoryService::InventoryService(ManagerUseDatasRepository& uses, InventoryDataRepository& inventory)
    : _uses(uses), _inventory(inventory.Data()) {}

InventoryItemData& InventoryService::GetDataOf(InventoryItemType type) const {
    std::shared_ptr<InventoryItemData>& item = _inventory.InventoryObjects[int(type)];
    if (!item) item = std::make_shared<InventoryItemData>(type);
    return *item;
}

ManagerUseData& InventoryService::GetUseDataOf(InventoryItemType type) const { return *_uses.Of(enumName(type)); }

bool InventoryService::IsItemCurrentlyUsed() const { return !_inventory.CurrentlyActiveItemID.get().isEmpty(); }

void InventoryService::SetItemCurrentlyUsed(InventoryItemType type) const {
    _inventory.CurrentlyActiveItemID = type == InventoryItemType::Unset ? QString() : enumName(type);
}

}
