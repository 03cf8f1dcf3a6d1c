#pragma once

#include "production/views/TownSelectedObjectDetailsViewModel.h"
#include "ui/flights/UIParticleAnimationsDataRepository.h"

namespace Quillmere {

class ConfigService;
class CurrencyFormattingService;
class FinishedBluePrints;
class PopupCreationService;
class PopupHandler;
class ProducerData;
class ProducerTapHandler;
class ProducerTemplateRepository;
class ProducerUpgradeService;
class ProductionChainPathService;
class Random;
class SoundService;
struct ProducerTemplate;

/// What the panels of producers have in common: they follow the producer that was selected last.
class ProducerDetailsViewHandler : public TownSelectedObjectDetailsViewModel {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QString nameKey MEMBER _nameKey NOTIFY producerChanged)
    Q_PROPERTY(int producerType MEMBER _producerType NOTIFY producerChanged)
    Q_PROPERTY(QString price MEMBER _price NOTIFY priceChanged)
    Q_PROPERTY(bool affordable MEMBER _affordable NOTIFY priceChanged)

signals:
    void producerChanged();
    void priceChanged();
    /// The player wanted to buy, but the town lacks this much.
    void moneyMissing(const QString& amount);

protected:
    void watchProducers(TownData& town, const ObjectSelectionService& selection,
                        const ProducerTemplateRepository& templates, const ProducerUpgradeService& upgrades,
                        const CurrencyFormattingService& format);

    bool isTargetObjectSelected() const override;
    void activatePanel() override;
    /// Whether this panel is for the producer as it is now.
    virtual bool suits(const ProducerData& producer) const = 0;
    virtual void addDataObserver();
    virtual void removeDataObserver();
    /// Shows everything of a producer that was just bound.
    virtual void initProducerDataDependencies();

    void showPrice();
    void buyOutputLevel();

    ProducerData* producer = nullptr;
    const ProducerTemplate* described = nullptr;
    const CurrencyFormattingService* format = nullptr;

private:
    void bind(ProducerData& selected);

    const ProducerTemplateRepository* _templates = nullptr;
    const ProducerUpgradeService* _upgrades = nullptr;
    QString _nameKey;
    int _producerType = 0;
    QString _price;
    bool _affordable = false;
};

/// The panel of a producer at work.
class BuiltProducerDetailsViewHandler : public ProducerDetailsViewHandler {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int outputLevel MEMBER _outputLevel NOTIFY outputLevelChanged)
    /// It has grown to what its blueprint shows.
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
    Q_PROPERTY(double blinkIfEfficiencyLessThan MEMBER _blinkIfEfficiencyLessThan)
    Q_PROPERTY(QStringList tickSounds MEMBER _tickSounds)
    Q_PROPERTY(Quillmere::UIParticleAnimationTemplate* moneyFlight MEMBER _moneyFlight)
    Q_PROPERTY(Quillmere::UIParticleAnimationTemplate* gloryFlight MEMBER _gloryFlight)
public:
    void Construct(TownData& town, const ObjectSelectionService& selection, const ProducerTemplateRepository& templates,
                   const ProducerUpgradeService& upgrades, const CurrencyFormattingService& format,
                   const ConfigService& config, ProducerTapHandler& taps, UIParticleAnimationsDataRepository& flights,
                   const UIParticleAnimationDataCreationService& flightCreation, Random& random, SoundService* sounds,
                   FinishedBluePrints* bluePrints);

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

protected:
    INJECT(BuiltProducerDetailsViewHandler)
    void started() override;
    bool suits(const ProducerData& producer) const override;
    void addDataObserver() override;
    void removeDataObserver() override;
    void initProducerDataDependencies() override;

private:
    template<class Visit>
    void forEachObserver(Visit visit);

    void onOutputLevelChange();
    void onWorkerLevelChange();
    void onTickFinished();
    void showOutputLevel();
    void showWorkers();
    void showOutput();
    void showEfficiency();
    void fly(const UIParticleAnimationTemplate* flight, double amount);
    double workerCost() const;
    bool hasStar() const;

    const ProducerUpgradeService* _upgrades = nullptr;
    const ConfigService* _config = nullptr;
    ProducerTapHandler* _taps = nullptr;
    UIParticleAnimationsDataRepository* _flights = nullptr;
    const UIParticleAnimationDataCreationService* _flightCreation = nullptr;
    Random* _random = nullptr;
    SoundService* _sounds = nullptr;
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
    double _blinkIfEfficiencyLessThan = 0.8;
    QStringList _tickSounds;
    UIParticleAnimationTemplate* _moneyFlight = nullptr;
    UIParticleAnimationTemplate* _gloryFlight = nullptr;
};

/// The panel of a building space, where a producer can be built.
class ProducerBuildingSpaceDetailsViewHandler : public ProducerDetailsViewHandler {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(TownData& town, const ObjectSelectionService& selection, const ProducerTemplateRepository& templates,
                   const ProducerUpgradeService& upgrades, const CurrencyFormattingService& format,
                   const ProductionChainPathService& paths, PopupCreationService& popups, PopupHandler& popupHandler);

    Q_INVOKABLE void build();

protected:
    INJECT(ProducerBuildingSpaceDetailsViewHandler)
    bool suits(const ProducerData& producer) const override;
    void addDataObserver() override;
    void removeDataObserver() override;

private:
    void onOutputLevelChange();
    void showWhatToBuildFirst() const;

    const ProducerTemplateRepository* _templates = nullptr;
    const ProductionChainPathService* _paths = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
};

}
