#include "rewards/inventory/InventoryService.h"

#include "core/configuration/Config.h"
#include "state/ConfigService.h"
#include "state/features/InventoryData.h"
#include "state/features/ManagerUseData.h"

#include <limits>

namespace Quillmere {

InventoryService::InventoryService(ManagerUseDatasRepository& uses, InventoryDataRepository& inventory,
                                   const ConfigService& config)
    : _uses(uses), _inventory(inventory.Data()), _config(config) {}

InventoryItemData& InventoryService::GetDataOf(InventoryItemType type) const {
    std::shared_ptr<InventoryItemData>& item = _inventory.InventoryObjects[int(type)];
    if (!item) item = std::make_shared<InventoryItemData>(type);
    return *item;
}

ManagerUseData& InventoryService::GetUseDataOf(InventoryItemType type) const { return *_uses.Of(enumName(type)); }

void InventoryService::Add(InventoryItemType type, int amount) const {
    InventoryItemData& item = GetDataOf(type);
    item.Amount = int(std::min<qint64>(qint64(item.Amount.get()) + amount, std::numeric_limits<int>::max()));
}

double InventoryService::PriceOf(InventoryItemType type) const {
    return GetDataOf(type).Amount > 0 ? 0 : _config.Config().powerUps.itemCost.costs.at(type);
}

void InventoryService::CountUse(InventoryItemType type, bool paidWithDiamonds) const {
    ManagerUseData& uses = GetUseDataOf(type);
    uses.SetUses(uses.Uses() + 1);
    if (!paidWithDiamonds && GetDataOf(type).Amount > 0) Add(type, -1);
}

bool InventoryService::IsItemCurrentlyUsed() const { return !_inventory.CurrentlyActiveItemID.get().isEmpty(); }

void InventoryService::SetItemCurrentlyUsed(InventoryItemType type) const {
    _inventory.CurrentlyActiveItemID = type == InventoryItemType::Unset ? QString() : enumName(type);
}

}
