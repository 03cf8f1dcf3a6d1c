#pragma once

#include "production/workers/LimitedUsePopup.h"
#include "rewards/inventory/InventoryItem.h"

namespace Quillmere {

class BlockableService;
class InventoryService;
class PopupCreationService;
class PopupHandler;
class ScreenPositionsRepository;
class TownData;

/// Takes all workers of a town back from their producers, so that they can be placed anew.
class RetrainWorkers : public Listener {
public:
    RetrainWorkers(Container& container, PopupCreationService& popups, PopupHandler& popupHandler,
                   InventoryService& inventory, const ConfigService& config)
        : _container(container), _popups(popups), _popupHandler(popupHandler), _inventory(inventory), _config(config) {}

    /// Asks the player first. There is no town outside of towns, where this doesn't work.
    void Use(TownData* town);
    void Retrain(TownData& town) const;

private:
    void askFor(TownData& town, double workers);
    void retrainWithItem(TownData& town);

    Container& _container;
    PopupCreationService& _popups;
    PopupHandler& _popupHandler;
    InventoryService& _inventory;
    const ConfigService& _config;
};

class RetrainWorkersItem : public InventoryItem {
    Q_OBJECT
    QML_ELEMENT
public:
    RetrainWorkersItem() : InventoryItem(InventoryItemType::RetrainWorkers) {}
    void Construct(InventoryService& inventory, const ConfigService& config, BlockableService& blocking,
                   ScreenPositionsRepository& positions, RetrainWorkers& retrain, TownData* town);

protected:
    INJECT(RetrainWorkersItem)
    void act() override { _retrain->Use(_town); }

private:
    RetrainWorkers* _retrain = nullptr;
    TownData* _town = nullptr;
};

class RetrieveAllWorkersOfTownPopupViewModel : public UsePowerUpPopup {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString workers MEMBER _workers NOTIFY constructed)
public:
    void Construct(const RetrainUse& use, const VIPService& vip, const MessagingService& messages);

signals:
    void constructed();

protected:
    INJECT(RetrieveAllWorkersOfTownPopupViewModel)

private:
    QString _workers;
};

}
