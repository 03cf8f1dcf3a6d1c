#pragma once

#include "core/kinds/InventoryItemType.h"

#include <QString>

namespace Quillmere {

class ConfigService;
class InventoryData;
class InventoryDataRepository;
class InventoryItemData;
class ManagerUseData;
class ManagerUseDatasRepository;

/// The power-ups that the player has. Only one can be in use at a time.
class InventoryService {
public:
    InventoryService(ManagerUseDatasRepository& uses, InventoryDataRepository& inventory, const ConfigService& config);

    InventoryItemData& GetDataOf(InventoryItemType type) const;
    /// The counter of the kind's uses of today.
    ManagerUseData& GetUseDataOf(InventoryItemType type) const;

    void Add(InventoryItemType type, int amount) const;
    /// The price in diamonds for using one; 0 when the player has the item.
    double PriceOf(InventoryItemType type) const;
    /// Counts a use, and removes one item, unless diamonds were paid for the use.
    void CountUse(InventoryItemType type, bool paidWithDiamonds = false) const;

    bool IsItemCurrentlyUsed() const;
    void SetItemCurrentlyUsed(InventoryItemType type) const;
    void SetNoItemCurrentlyUsed() const { SetItemCurrentlyUsed(InventoryItemType::Unset); }

private:
    ManagerUseDatasRepository& _uses;
    InventoryData& _inventory;
    const ConfigService& _config;
};

}
