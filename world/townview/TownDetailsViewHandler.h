#pragma once

#include "production/views/TownSelectedObjectDetailsViewModel.h"

namespace Quillmere {

class BuildingViewModelHandler;
class CurrencyFormattingService;

/// The panel of the town itself, there while nothing is selected. It leads to the town hall.
class TownDetailsViewHandler : public TownSelectedObjectDetailsViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool townHallUnlocked MEMBER _townHallUnlocked NOTIFY townHallUnlockedChanged)
public:
    void Construct(TownData& town, const ObjectSelectionService& selection, const BuildingViewModelHandler& buildings);

    Q_INVOKABLE void selectTownHall();

signals:
    void townHallUnlockedChanged();

protected:
    INJECT(TownDetailsViewHandler)
    void started() override;
    bool isTargetObjectSelected() const override;

private:
    void onUnlockedChange();

    const BuildingViewModelHandler* _buildings = nullptr;
    bool _townHallUnlocked = false;
};

/// The panel of the town hall, with the income of the whole town.
class TownHallDetailsViewHandler : public TownSelectedObjectDetailsViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString moneyPerSecond MEMBER _moneyPerSecond NOTIFY incomeChanged)
    Q_PROPERTY(QString gloryPerSecond MEMBER _gloryPerSecond NOTIFY incomeChanged)
public:
    void Construct(TownData& town, const ObjectSelectionService& selection, const CurrencyFormattingService& format);

signals:
    void incomeChanged();

protected:
    INJECT(TownHallDetailsViewHandler)
    bool isTargetObjectSelected() const override;
    void activatePanel() override;
    void lateFrame(double seconds) override;

private:
    void showIncome();

    const CurrencyFormattingService* _format = nullptr;
    double _money = 0, _glory = 0;
    QString _moneyPerSecond;
    QString _gloryPerSecond;
};

/// The panel of the worker building: how many of the town's workers have work.
class WorkerBuildingDetailsViewHandler : public TownSelectedObjectDetailsViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString assigned MEMBER _assigned NOTIFY workersChanged)
    Q_PROPERTY(QString total MEMBER _total NOTIFY workersChanged)
    Q_PROPERTY(bool townHallUnlocked MEMBER _townHallUnlocked NOTIFY townHallUnlockedChanged)
public:
    void Construct(TownData& town, const ObjectSelectionService& selection, const CurrencyFormattingService& format);

signals:
    void workersChanged();
    void townHallUnlockedChanged();

protected:
    INJECT(WorkerBuildingDetailsViewHandler)
    void started() override;
    bool isTargetObjectSelected() const override;

private:
    void countWorkers();
    void onUnlockedChange();

    const CurrencyFormattingService* _format = nullptr;
    QString _assigned;
    QString _total;
    bool _townHallUnlocked = false;
};

}
