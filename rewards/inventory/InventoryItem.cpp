#include "rewards/inventory/InventoryItem.h"

#include "core/blocking/BlockableService.h"
#include "core/configuration/Config.h"
#include "rewards/inventory/InventoryService.h"
#include "state/ConfigService.h"
#include "state/InventoryData.h"
#include "ui/screen/ScreenPositionsRepository.h"

#include <QQuickItem>

namespace Quillmere {

void InventoryItem::offer(InventoryService& inventory, const ConfigService& config, BlockableService& blocking,
                          ScreenPositionsRepository& positions) {
    _inventory = &inventory;
    _data = &inventory.GetDataOf(_type);
    _blocking = &blocking;
    _positions = &positions;
    _costs = config.Config().powerUps.itemCost.costs.at(_type);
}

void InventoryItem::created() {
    _data->addObserver(InventoryItemData::ObservableOptions::Amount, this, &InventoryItem::count);
    count();
}

void InventoryItem::count() {
    _amount = _data->Amount;
    emit amountChanged();
}

void InventoryItem::frame(double) {
    if (const auto* item = qobject_cast<QQuickItem*>(object()))
        _positions->AddPosition(_name, QVector2D(item->mapToScene(item->boundingRect().center())));
}

void InventoryItem::tornDown() { _positions->RemovePosition(_name); }

void InventoryItem::use() {
    if (!_inventory->IsItemCurrentlyUsed() && !_blocking->IsBlockableIDBlocked(_name)) act();
}

}
