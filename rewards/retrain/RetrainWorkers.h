#pragma once

#include "production/workers/LimitedUsePopup.h"

namespace Quillmere {

class InventoryService;
class PopupCreationService;
class PopupHandler;
class TownData;

struct RetrainUse : PowerUpUse {
    double WorkersToRetrain;
};

/// Returns all workers of a town's producers to the town, so that they can be distributed again.
class RetrainWorkers : public Listener {
public:
    RetrainWorkers(Container& container, PopupCreationService& popups, PopupHandler& popupHandler,
                   const InventoryService& inventory)
        : _container(container), _popups(popups), _popupHandler(popupHandler), _inventory(inventory) {}

    /// Opens the popup before the use. `town` is null on the map, where the item doesn't work.
    void Use(TownData* town);
    void Retrain(TownData& town) const;

private:
    void askFor(TownData& town, double workers);
    void retrainWithItem(TownData& town, bool paidWithDiamonds);

    Container& _container;
    PopupCreationService& _popups;
    PopupHandler& _popupHandler;
    const InventoryService& _inventory;
};

class RetrieveAllWorkersOfTownPopupViewModel : public UsePowerUpPopup {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString workers MEMBER _workers NOTIFY constructed)
public:
    void Construct(const RetrainUse& use, const DailyUses& dailyUses, const MessagingService& messages);

signals:
    void constructed();

protected:
    INJECT(RetrieveAllWorkersOfTownPopupViewModel)

private:
    QString _workers;
};

}
