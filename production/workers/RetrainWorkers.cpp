#include "production/workers/RetrainWorkers.h"

#include "core/configuration/Config.h"
#include "engine/device/Log.h"
#include "engine/scene/Stage.h"
#include "rewards/inventory/InventoryService.h"
#include "state/ConfigService.h"
#include "state/InventoryData.h"
#include "state/ManagerUseData.h"
#include "state/TownData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"
#include "world/effects/OneTimeUIAnimation.h"

#include <cmath>

namespace Quillmere {

void RetrainWorkers::Use(TownData* town) {
    if (!town) return _popupHandler.RequestDisplayPopup(_popups.CreateUseInTownHallPopup());
    double workers = 0;
    for (const ProducerData* producer : town->GetProducerDatas())
        workers += producer->WorkersSpent;
    if (workers > 0)
        askFor(*town, workers);
    else
        _popupHandler.RequestDisplayPopup(_popups.CreateNotEnoughWorkersForRetrainingPopup());
}

void RetrainWorkers::askFor(TownData& town, double workers) {
    constexpr auto Item = InventoryItemType::RetrainWorkers;
    const bool hasItem = _inventory.GetDataOf(Item).Amount > 0;
    const double costs = hasItem ? 0 : _config.Config().powerUps.itemCost.costs.at(Item);
    PopupViewModel& popup = _popups.CreateRetrieveAllWorkersOfTownPopup(
        _inventory.GetUseDataOf(Item), [this, &town] { retrainWithItem(town); }, costs, workers);
    popup.OnClose.add(*this, [this] { _inventory.SetNoItemCurrentlyUsed(); });
    _popupHandler.RequestDisplayPopup(popup);
    _inventory.SetItemCurrentlyUsed(Item);
}

void RetrainWorkers::retrainWithItem(TownData& town) {
    Retrain(town);
    ManagerUseData& uses = _inventory.GetUseDataOf(InventoryItemType::RetrainWorkers);
    uses.SetUses(uses.Uses() + 1);
    InventoryItemData& items = _inventory.GetDataOf(InventoryItemType::RetrainWorkers);
    if (items.Amount > 0) items.Amount -= 1;
    create<OneTimeUIAnimation>(_container, "production/workers/RetrainEffect.qml");
}

void RetrainWorkers::Retrain(TownData& town) const {
    qint64 workers = 0;
    for (ProducerData* producer : town.GetProducerDatas())
        workers += producer->RemoveWorkers();
    town.TotalSpentCurrencies.set(SoftCurrency::Worker, 0);
    town.SetCurrency(SoftCurrency::Worker, double(workers) + std::trunc(town.GetCurrency(SoftCurrency::Worker)));
    Log::info(QStringLiteral("Total Workers spent in %1: 0").arg(town.LocationID));
    Log::info(QStringLiteral("Total Workers gained in %1: %2")
                  .arg(town.LocationID)
                  .arg(town.TotalEarnedCurrencies.at(SoftCurrency::Worker)));
}

void RetrainWorkersItem::Construct(InventoryService& inventory, const ConfigService& config, BlockableService& blocking,
                                   ScreenPositionsRepository& positions, RetrainWorkers& retrain, TownData* town) {
    offer(inventory, config, blocking, positions);
    _retrain = &retrain;
    _town = town;
}

void RetrieveAllWorkersOfTownPopupViewModel::Construct(const RetrainUse& use, const VIPService& vip,
                                                       const MessagingService& messages) {
    askFor(use, vip, messages);
    _workers = QString::number(use.WorkersToRetrain, 'f', 0);
    emit constructed();
}

}
