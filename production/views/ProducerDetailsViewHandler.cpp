#include "production/views/ProducerDetailsViewHandler.h"

#include "core/templates/TemplateRepositories.h"
#include "engine/random/Random.h"
#include "production/chains/ProductionChainPathService.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/model/ProducerTapHandler.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/views/FinishedBluePrints.h"
#include "production/views/SelectedProducer.h"
#include "production/views/SupplyQuality.h"
#include "state/ConfigService.h"
#include "state/towns/TownData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"
#include "ui/sound/SoundService.h"

#include <cmath>

namespace Quillmere {

using Options = ProducerData::ObservableOptions;

void ProducerDetailsViewHandler::watchProducers(TownData& town, const ObjectSelectionService& selection,
                                                const ProducerTemplateRepository& templates,
                                                const ProducerUpgradeService& upgrades,
                                                const CurrencyFormattingService& formatting) {
    watchSelection(town, selection);
    _templates = &templates;
    _upgrades = &upgrades;
    format = &formatting;
}

bool ProducerDetailsViewHandler::isTargetObjectSelected() const { return selectedProducer(*townData); }

void ProducerDetailsViewHandler::activatePanel() {
    ProducerData* selected = selectedProducer(*townData);
    if (selected && selected != producer) bind(*selected);
    if (producer && suits(*producer))
        TownSelectedObjectDetailsViewModel::activatePanel();
    else
        deactivatePanel();
}

void ProducerDetailsViewHandler::bind(ProducerData& selected) {
    if (producer) removeDataObserver();
    producer = &selected;
    described = _templates->GetTemplateOfLocation(selected.ProducerTypeID);
    _nameKey = described ? described->NameLocalisationKey : QString();
    _producerType = int(selected.ProducerTypeID);
    emit producerChanged();
    addDataObserver();
    initProducerDataDependencies();
}

void ProducerDetailsViewHandler::addDataObserver() {
    producer->addObserver(Options::OutputLevelUpgradePossible, this, &ProducerDetailsViewHandler::showPrice);
}

void ProducerDetailsViewHandler::removeDataObserver() {
    producer->removeObserver(Options::OutputLevelUpgradePossible, this, &ProducerDetailsViewHandler::showPrice);
}

void ProducerDetailsViewHandler::initProducerDataDependencies() { showPrice(); }

void ProducerDetailsViewHandler::showPrice() {
    _price = format->FormatCurrency(producer->CurrentProducerCosts, true);
    _affordable = producer->OutputLevelUpgradePossible;
    emit priceChanged();
}

void ProducerDetailsViewHandler::buyOutputLevel() {
    if (!producer || _upgrades->UpgradeOutputLevelOfProducer(*producer)) return;
    const double missing = producer->CurrentProducerCosts - townData->GetCurrency(SoftCurrency::Money);
    emit moneyMissing(format->FormatCurrency(missing, true));
}

void BuiltProducerDetailsViewHandler::Construct(TownData& town, const ObjectSelectionService& selection,
                                                const ProducerTemplateRepository& templates,
                                                const ProducerUpgradeService& upgrades,
                                                const CurrencyFormattingService& formatting,
                                                const ConfigService& config, ProducerTapHandler& taps,
                                                UIParticleAnimationsDataRepository& flights,
                                                const UIParticleAnimationDataCreationService& flightCreation,
                                                Random& random, SoundService* sounds, FinishedBluePrints* bluePrints) {
    watchProducers(town, selection, templates, upgrades, formatting);
    _upgrades = &upgrades;
    _config = &config;
    _taps = &taps;
    _flights = &flights;
    _flightCreation = &flightCreation;
    _random = &random;
    _sounds = sounds;
    _bluePrints = bluePrints;
}

void BuiltProducerDetailsViewHandler::started() {
    for (const QString& option : {TownData::ObservableOptions::WorkerAdded, TownData::ObservableOptions::WorkerSpent})
        townData->addObserver(option, this, &BuiltProducerDetailsViewHandler::showWorkers);
    ProducerDetailsViewHandler::started();
}

bool BuiltProducerDetailsViewHandler::suits(const ProducerData& data) const { return data.OutputLevel > 0; }

template<class Visit>
void BuiltProducerDetailsViewHandler::forEachObserver(Visit visit) {
    using Panel = BuiltProducerDetailsViewHandler;
    visit(Options::OutputLevel, &Panel::onOutputLevelChange);
    visit(Options::WorkerLevel, &Panel::onWorkerLevelChange);
    visit(Options::TotalProductionEfficiency, &Panel::showEfficiency);
    visit(Options::TotalMoneyPerTick, &Panel::showOutput);
    visit(Options::TotalGloryPerTick, &Panel::showOutput);
}

void BuiltProducerDetailsViewHandler::addDataObserver() {
    ProducerDetailsViewHandler::addDataObserver();
    forEachObserver([this](const QString& option, auto update) { producer->addObserver(option, this, update); });
    producer->OnTickFinished.add(this, &BuiltProducerDetailsViewHandler::onTickFinished);
}

void BuiltProducerDetailsViewHandler::removeDataObserver() {
    ProducerDetailsViewHandler::removeDataObserver();
    forEachObserver([this](const QString& option, auto update) { producer->removeObserver(option, this, update); });
    producer->OnTickFinished.remove(this, &BuiltProducerDetailsViewHandler::onTickFinished);
}

void BuiltProducerDetailsViewHandler::initProducerDataDependencies() {
    showOutputLevel();
    showWorkers();
    showEfficiency();
    showOutput();
}

void BuiltProducerDetailsViewHandler::onOutputLevelChange() {
    const bool wasBuilt = _outputLevel > 0;
    showOutputLevel();
    if (producer->OutputLevel <= 0)
        deactivatePanel();
    else if (wasBuilt)
        emit outputLevelRaised();
    else if (isTargetObjectSelected())
        activatePanel();
}

void BuiltProducerDetailsViewHandler::onWorkerLevelChange() {
    showWorkers();
    emit workerLevelRaised();
}

void BuiltProducerDetailsViewHandler::onTickFinished() {
    if (!isDisplayed()) return;
    if (_sounds && !_tickSounds.isEmpty())
        _sounds->PlayInstancedSound(_tickSounds[_random->whole(0, int(_tickSounds.size()) - 1)]);
    fly(_moneyFlight, producer->TotalMoneyPerTick());
    fly(_gloryFlight, producer->TotalGloryPerTick());
}

void BuiltProducerDetailsViewHandler::fly(const UIParticleAnimationTemplate* flight, double amount) {
    if (flight && _flightCreation->CanCreate(*flight))
        _flights->PushAnimationData(_flightCreation->Create(flight, amount, UIParticleType::WorldParticle));
}

void BuiltProducerDetailsViewHandler::showOutputLevel() {
    _outputLevel = producer->OutputLevel;
    _starred = hasStar();
    emit outputLevelChanged();
    showPrice();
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
    if (!producer) return;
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
    _inefficient = float(efficiency) <= float(_blinkIfEfficiencyLessThan);
    emit efficiencyChanged();
}

void BuiltProducerDetailsViewHandler::upgradeWorkerLevel() {
    if (!producer || _upgrades->UpgradeWorkerLevelOfProducer(*producer)) return;
    emit workersMissing(QString::number(workerCost() - townData->GetCurrency(SoftCurrency::Worker), 'f', 0));
}

void BuiltProducerDetailsViewHandler::tap() {
    if (producer) _taps->HandleProducerTapped(*producer);
}

void ProducerBuildingSpaceDetailsViewHandler::Construct(TownData& town, const ObjectSelectionService& selection,
                                                        const ProducerTemplateRepository& templates,
                                                        const ProducerUpgradeService& upgrades,
                                                        const CurrencyFormattingService& formatting,
                                                        const ProductionChainPathService& paths,
                                                        PopupCreationService& popups, PopupHandler& popupHandler) {
    watchProducers(town, selection, templates, upgrades, formatting);
    _templates = &templates;
    _paths = &paths;
    _popups = &popups;
    _popupHandler = &popupHandler;
}

bool ProducerBuildingSpaceDetailsViewHandler::suits(const ProducerData& data) const { return data.OutputLevel <= 0; }

void ProducerBuildingSpaceDetailsViewHandler::addDataObserver() {
    ProducerDetailsViewHandler::addDataObserver();
    producer->addObserver(Options::OutputLevel, this, &ProducerBuildingSpaceDetailsViewHandler::onOutputLevelChange);
}

void ProducerBuildingSpaceDetailsViewHandler::removeDataObserver() {
    ProducerDetailsViewHandler::removeDataObserver();
    producer->removeObserver(Options::OutputLevel, this, &ProducerBuildingSpaceDetailsViewHandler::onOutputLevelChange);
}

void ProducerBuildingSpaceDetailsViewHandler::onOutputLevelChange() {
    showPrice();
    if (isTargetObjectSelected()) activatePanel();
}

void ProducerBuildingSpaceDetailsViewHandler::build() {
    if (!producer) return;
    if (producer->PrecursorProducersAreBuilt)
        buyOutputLevel();
    else
        showWhatToBuildFirst();
}

void ProducerBuildingSpaceDetailsViewHandler::showWhatToBuildFirst() const {
    QStringList names;
    for (const ProducerData* supplier : _paths->GetProducerPrecursorsInProductionChain(*producer))
        if (supplier->OutputLevel == 0)
            if (const auto* missing = _templates->GetTemplateOfLocation(supplier->ProducerTypeID))
                names << missing->NameLocalisationKey;
    _popupHandler->RequestDisplayPopup(_popups->CreateBuildProducerFirstPopup(names));
}

}
