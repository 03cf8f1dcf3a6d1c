#include "production/views/BuiltProducerDetailsViewHandler.h"

#include "core/templates/TemplateRepositories.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/model/ProducerTapHandler.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/views/FinishedBluePrints.h"
#include "production/views/SupplyQuality.h"
#include "state/ConfigService.h"
#include "state/towns/TownData.h"

#include <cmath>

namespace Quillmere {

void BuiltProducerDetailsViewHandler::Construct(TownData& town, const ObjectSelectionService& selection,
                                                const ProducerTemplateRepository& producerTemplates,
                                                const ProducerUpgradeService& producerUpgrades,
                                                const CurrencyFormattingService& formatting,
                                                const ConfigService& config, ProducerTapHandler& taps,
                                                FinishedBluePrints* bluePrints) {
    watchProducers(town, selection, producerTemplates, producerUpgrades, formatting);
    _config = &config;
    _taps = &taps;
    _bluePrints = bluePrints;
}

void BuiltProducerDetailsViewHandler::started() {
    for (const QString& option : {TownData::ObservableOptions::WorkerAdded, TownData::ObservableOptions::WorkerSpent})
        townData->addObserver(option, this, &BuiltProducerDetailsViewHandler::showWorkers);
    ProducerDetailsViewHandler::started();
}

bool BuiltProducerDetailsViewHandler::suits(const ProducerData& data) const { return data.OutputLevel > 0; }

void BuiltProducerDetailsViewHandler::addDataObserver() {
    using Options = ProducerData::ObservableOptions;
    follow(producer->OutputLevel.subscribe([this] { onOutputLevelChange(); }));
    follow(producer->WorkerLevel.subscribe([this] { onWorkerLevelChange(); }));
    follow(producer->subscribe(Options::TotalProductionEfficiency, [this] { showEfficiency(); }));
    follow(producer->subscribe(Options::TotalMoneyPerTick, [this] { showOutput(); }));
    follow(producer->subscribe(Options::TotalGloryPerTick, [this] { showOutput(); }));
    follow(producer->OnTickFinished.subscribe([this] { onTickFinished(); }));
}

void BuiltProducerDetailsViewHandler::initProducerDataDependencies() {
    ProducerDetailsViewHandler::initProducerDataDependencies();
    showOutputLevel();
    showWorkers();
    showEfficiency();
    showOutput();
}

void BuiltProducerDetailsViewHandler::onOutputLevelChange() {
    if (producer->OutputLevel <= 0) return deactivatePanel();
    if (isDisplayed()) {
        showOutputLevel();
        emit outputLevelRaised();
    } else if (isTargetObjectSelected()) {
        activatePanel();
    }
}

void BuiltProducerDetailsViewHandler::onWorkerLevelChange() {
    showWorkers();
    emit workerLevelRaised();
}

void BuiltProducerDetailsViewHandler::onTickFinished() {
    if (isDisplayed()) emit paid(producer->TotalMoneyPerTick(), producer->TotalGloryPerTick());
}

void BuiltProducerDetailsViewHandler::showOutputLevel() {
    _outputLevel = producer->OutputLevel;
    _starred = hasStar();
    emit outputLevelChanged();
}

bool BuiltProducerDetailsViewHandler::hasStar() const {
    if (!_bluePrints || !described || !_bluePrints->HasActiveBluePrint(described->BluePrintType)) return false;
    const std::vector<int>& levels = _config->ProducerVisualUpgradeLevel(producer->ProducerTypeID);
    constexpr int upgrade = FinishedBluePrints::VisualUpgrade;
    return std::ssize(levels) > upgrade && producer->OutputLevel >= levels[upgrade];
}

double BuiltProducerDetailsViewHandler::workerCost() const {
    return _config->ProducerWorkerCost(*producer, producer->WorkerLevel);
}

void BuiltProducerDetailsViewHandler::showWorkers() {
    if (!producer || !suits(*producer)) return;
    _workers = QString::number(producer->WorkersSpent, 'f', 0);
    _unstaffed = producer->WorkersSpent <= 0;
    _workerPrice = QString::number(workerCost(), 'f', 0);
    _workersAffordable = workerCost() <= townData->GetCurrency(SoftCurrency::Worker);
    emit workersChanged();
}

void BuiltProducerDetailsViewHandler::showOutput() {
    _moneyPerTick = format->FormatCurrency(producer->TotalMoneyPerTick());
    _gloryPerTick = format->FormatCurrency(producer->TotalGloryPerTick());
    emit outputChanged();
}

void BuiltProducerDetailsViewHandler::showEfficiency() {
    const double efficiency = producer->TotalProductionEfficiency();
    _efficiency = QString::number(std::nearbyint(efficiency * 100)) + '%';
    _supplyQuality = supplyQuality(efficiency);
    _inefficient = float(efficiency) <= float(blinkIfEfficiencyLessThan);
    emit efficiencyChanged();
}

void BuiltProducerDetailsViewHandler::upgradeWorkerLevel() {
    if (!isDisplayed() || upgrades->UpgradeWorkerLevelOfProducer(*producer)) return;
    emit workersMissing(QString::number(workerCost() - townData->GetCurrency(SoftCurrency::Worker), 'f', 0));
}

void BuiltProducerDetailsViewHandler::tap() {
    if (isDisplayed()) _taps->HandleProducerTapped(*producer);
}

}
