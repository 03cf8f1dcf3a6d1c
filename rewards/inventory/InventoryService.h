#pragma once

#include "core/kinds/InventoryItemType.h"

namespace Quillmere {

class InventoryData;
class InventoryDataRepository;
class InventoryItemData;
class ManagerUseData;
class ManagerUseDatasRepository;

/// The power-ups that the player has. Only one can be in use at a time.
class InventoryService {
public:
    InventoryService(ManagerUseDatasRepository& uses, InventoryDataRepository& inventory);

    InventoryItemData& GetDataOf(InventoryItemType type) const;
    /// How often the kind was used today.
    ManagerUseData& GetUseDataOf(InventoryItemType type) const;

    bool IsItemCurrentlyUsed() const;
    void SetItemCurrentlyUsed(InventoryItemType type) const;
    void SetNoItemCurrentlyUsed() const { SetItemCurrentlyUsed(InventoryItemType::Unset); }

private:
    ManagerUseDatasRepository& _uses;
    InventoryData& _inventory;
};

}
