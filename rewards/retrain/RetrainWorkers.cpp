#include "rewards/retrain/RetrainWorkers.h"

#include "engine/device/Log.h"
#include "engine/scene/Stage.h"
#include "rewards/inventory/InventoryService.h"
#include "state/towns/TownData.h"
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
    const double costs = _inventory.PriceOf(Item);
    PopupViewModel& popup = _popups.CreateRetrieveAllWorkersOfTownPopup(
        _inventory.GetUseDataOf(Item), [this, &town, costs] { retrainWithItem(town, costs > 0); }, costs, workers);
    popup.OnClose.add(*this, [this] { _inventory.SetNoItemCurrentlyUsed(); });
    // The reset of a boss town takes the workers that the popup promises.
    town.Level.observe(popup, [&popup, &town, level = town.Level.get()] {
        if (town.Level < level) popup.StartOutAnimation();
    });
    _popupHandler.RequestDisplayPopup(popup);
    _inventory.SetItemCurrentlyUsed(Item);
}

void RetrainWorkers::retrainWithItem(TownData& town, bool paidWithDiamonds) {
    Retrain(town);
    _inventory.CountUse(InventoryItemType::RetrainWorkers, paidWithDiamonds);
    create<OneTimeUIAnimation>(_container, "RetrainEffect.qml");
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

void RetrieveAllWorkersOfTownPopupViewModel::Construct(const RetrainUse& use, const DailyUses& dailyUses,
                                                       const MessagingService& messages) {
    askFor(use, dailyUses, messages);
    _workers = QString::number(use.WorkersToRetrain, 'f', 0);
    emit constructed();
}

PopupViewModel& PopupCreationService::CreateRetrieveAllWorkersOfTownPopup(ManagerUseData& uses, Action submit,
                                                                          double diamondCosts,
                                                                          double workersToRetrain) {
    return make("RetrainPopupLook.qml", RetrainUse{{uses, std::move(submit), diamondCosts, false}, workersToRetrain});
}

}
