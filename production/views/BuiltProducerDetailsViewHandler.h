#pragma once

#include "production/views/ProducerDetailsViewHandler.h"

namespace Quillmere {

class ConfigService;
class FinishedBluePrints;
class ProducerTapHandler;

/// The panel of a producer at work.
class BuiltProducerDetailsViewHandler : public ProducerDetailsViewHandler {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int outputLevel MEMBER _outputLevel NOTIFY outputLevelChanged)
    /// Whether the building has the third look, which needs its blueprint.
    Q_PROPERTY(bool starred MEMBER _starred NOTIFY outputLevelChanged)
    Q_PROPERTY(QString workers MEMBER _workers NOTIFY workersChanged)
    Q_PROPERTY(bool unstaffed MEMBER _unstaffed NOTIFY workersChanged)
    Q_PROPERTY(QString workerPrice MEMBER _workerPrice NOTIFY workersChanged)
    Q_PROPERTY(bool workersAffordable MEMBER _workersAffordable NOTIFY workersChanged)
    Q_PROPERTY(QString moneyPerTick MEMBER _moneyPerTick NOTIFY outputChanged)
    Q_PROPERTY(QString gloryPerTick MEMBER _gloryPerTick NOTIFY outputChanged)
    Q_PROPERTY(QString efficiency MEMBER _efficiency NOTIFY efficiencyChanged)
    Q_PROPERTY(int supplyQuality MEMBER _supplyQuality NOTIFY efficiencyChanged)
    Q_PROPERTY(bool inefficient MEMBER _inefficient NOTIFY efficiencyChanged)
public:
    void Construct(TownData& town, const ObjectSelectionService& selection, const ProducerTemplateRepository& templates,
                   const ProducerUpgradeService& upgrades, const CurrencyFormattingService& format,
                   const ConfigService& config, ProducerTapHandler& taps, FinishedBluePrints* bluePrints);

    Q_INVOKABLE void upgradeOutputLevel() { buyOutputLevel(); }
    Q_INVOKABLE void upgradeWorkerLevel();
    Q_INVOKABLE void tap();

signals:
    void outputLevelChanged();
    void workersChanged();
    void outputChanged();
    void efficiencyChanged();
    void outputLevelRaised();
    void workerLevelRaised();
    void workersMissing(const QString& amount);
    /// Emitted with the pay of a tick while the panel is visible.
    void paid(double money, double glory);

protected:
    INJECT(BuiltProducerDetailsViewHandler)
    void started() override;
    bool suits(const ProducerData& producer) const override;
    void addDataObserver() override;
    void initProducerDataDependencies() override;

private:
    void onOutputLevelChange();
    void onWorkerLevelChange();
    void onTickFinished();
    void showOutputLevel();
    void showWorkers();
    void showOutput();
    void showEfficiency();
    double workerCost() const;
    bool hasStar() const;

    const ConfigService* _config = nullptr;
    ProducerTapHandler* _taps = nullptr;
    const FinishedBluePrints* _bluePrints = nullptr;

    int _outputLevel = 0;
    bool _starred = false;
    QString _workers;
    bool _unstaffed = false;
    QString _workerPrice;
    bool _workersAffordable = false;
    QString _moneyPerTick;
    QString _gloryPerTick;
    QString _efficiency;
    int _supplyQuality = 0;
    bool _inefficient = false;
    static constexpr double blinkIfEfficiencyLessThan = 0.8;
};

}
