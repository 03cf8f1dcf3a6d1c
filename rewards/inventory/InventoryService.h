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
    /// How often the kind was used today.
    ManagerUseData& GetUseDataOf(InventoryItemType type) const;

    void Add(InventoryItemType type, int amount) const;
    /// Diamonds for using one: none for who has it.
    double PriceOf(InventoryItemType type) const;
    /// One was used. Who paid diamonds keeps the items that came from the shop meanwhile.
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
