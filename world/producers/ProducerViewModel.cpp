/*
 * Turns the data of one producer into the properties and signals that its building is drawn from.
 * Construct() finds the data and registers observers; started() sets the first look without a
 * sound and begins to watch what makes the plot buildable. Later changes arrive through the
 * observers, which recompute values and pass them to show(). While the building exists, frame()
 * reports its screen position, and tornDown() takes it out of the handler.
 */
#include "world/producers/ProducerViewModel.h"

#include "core/templates/TemplateRepositories.h"
#include "engine/data/EnumNames.h"
#include "state/towns/TownData.h"
#include "ui/sound/SoundService.h"
#include "world/producers/ProducerViewModelBlockableService.h"

namespace Quillmere {

using Options = ProducerData::ObservableOptions;

void ProducerViewModel::Construct(const Services& services, BuildingViewModelHandler& buildings,
                                  ProducerTemplateRepository& templates, ConfigService& config,
                                  ScreenPositionsRepository& screenPositions, Camera& camera,
                                  FinishedBluePrints* bluePrints) {
    setServices(services);
    _buildings = &buildings;
    _config = &config;
    _screenPositions = &screenPositions;
    _camera = &camera;
    _bluePrints = bluePrints;
    _name = enumName(_producerType);
    _template = templates.GetTemplateOfLocation(_producerType);
    _producerData = town().GetProducerDataOfLocation(_producerType);
    // Checked before the first observer is registered, since the observers and later methods use
    // the data without a test.
    if (!_producerData) throw std::logic_error("The town has no producer " + _name.toStdString());

    _producerData->OutputLevel.observe(this, &ProducerViewModel::onOutputLevelChange);
    _producerData->WorkerLevel.observe(this, &ProducerViewModel::onWorkerLevelChange);
    _producerData->TapFactor.observe(this, &ProducerViewModel::updateTapFactor);
    _producerData->addObserver(Options::TotalProductionEfficiency, this, &ProducerViewModel::updateTapFactor);
    updateTapFactor();
    buildings.AddProducerViewModel(_producerType, *this);
}

void ProducerViewModel::started() {
    _worldPosition = worldPosition();
    BuildingViewModel::started();
    // Taken before the first checkProducerBuildable(), where a cost still at 0 would make the
    // building look affordable.
    _producerBuildCosts = _config->ProducerMoneyCost(*_producerData, 0);
    if (_bluePrints) _bluePrints->OnClaim.add(this, &ProducerViewModel::onBluePrintClaimed);
    if (isBuilt()) checkVisualUpgrade(false);
    _producerData->OutputLevelUpgradePossible.observe(this, &ProducerViewModel::checkProducerBuildable);
    _producerData->PrecursorProducersAreBuilt.observe(this, &ProducerViewModel::checkProducerBuildable);
    checkProducerBuildable();
    updateMarkers();
}

void ProducerViewModel::tornDown() {
    BuildingViewModel::tornDown();
    _buildings->RemoveProducerViewModel(_producerType);
}

bool ProducerViewModel::isBuilt() const { return _producerData->OutputLevel > 0; }
bool ProducerViewModel::hasWorkers() const { return _producerData->WorkerLevel > 0; }

void ProducerViewModel::frame(double) {
    const auto position = _camera->screenPositionOf(_worldPosition);
    // When the camera gives no screen position, (0, 0) is stored under the name.
    _screenPositions->AddPosition(_name, position.value_or(QVector2D()), _worldPosition);
}

void ProducerViewModel::onOutputLevelChange() {
    updateMarkers();
    if (!isBuilt()) return show(_visualsLevel, 0, &ProducerViewModel::visualsLevelChanged);
    // From level 0 to 1 only build() runs. From 0 to 5 at once, upgrade() is emitted as well, but
    // the look is still 1.
    if (_producerData->OutputLevel > 1) emit upgrade();
    if (_visualsLevel == 0)
        build();
    else
        checkVisualUpgrade(true);
}

/// Shows the new building in its first look, even when several levels were bought at once.
void ProducerViewModel::build() {
    services().sound.PlayInstancedSound("build");
    show(_visualsLevel, 1, &ProducerViewModel::visualsLevelChanged);
}

void ProducerViewModel::checkVisualUpgrade(bool playUpgradeSound) {
    // The sound depends on the output level and not on the look, so it also plays for an upgrade
    // that earns no new look.
    if (playUpgradeSound && _producerData->OutputLevel > 1) services().sound.PlayInstancedSound("upgrade");
    show(_visualsLevel, earnedVisualsLevel(), &ProducerViewModel::visualsLevelChanged);
}

int ProducerViewModel::earnedVisualsLevel() const {
    const bool hasBluePrint = _bluePrints && _bluePrints->HasActiveBluePrint(_template->BluePrintType);
    const std::vector<int>& levels = _config->ProducerVisualUpgradeLevel(_producerType);
    int earned = 0;
    // Counts the thresholds reached: with levels 1, 25 and 100, an output level of 30 earns 2 if
    // no blueprint is lacking. Counting ends at the first one missed, so the list must ascend. The
    // entry at VisualUpgrade also needs the active blueprint; without it neither that look nor a
    // later one is earned.
    for (; earned < int(levels.size()) && _producerData->OutputLevel >= levels[earned]; ++earned)
        if (earned == FinishedBluePrints::VisualUpgrade && !hasBluePrint) break;
    return earned;
}

void ProducerViewModel::onBluePrintClaimed(ProducerType type) {
    if (type == _template->BluePrintType && isBuilt()) checkVisualUpgrade(true);
}

void ProducerViewModel::onWorkerLevelChange() {
    updateMarkers();
    if (hasWorkers()) emit tap();
    updateTapFactor();
}

void ProducerViewModel::updateTapFactor() {
    constexpr float fastest = 6;
    // With an efficiency of 1 and a TapFactor of 0.5 the result is 1 + 0.5 * 6 = 4; without
    // workers the same tapping gives 3.
    const float work = hasWorkers() ? _producerData->TotalProductionEfficiency() : 0;
    show(_tapFactor, work + _producerData->TapFactor * fastest, &ProducerViewModel::tapFactorChanged);
}

void ProducerViewModel::updateMarkers() {
    show(_lacksWorkers, isBuilt() && !hasWorkers(), &ProducerViewModel::lacksWorkersChanged);
    show(_upgradePossible, isBuilt() && _producerData->OutputLevelUpgradePossible,
         &ProducerViewModel::upgradePossibleChanged);
}

void ProducerViewModel::checkProducerBuildable() {
    updateMarkers();
    const bool affordable = town().GetCurrency(SoftCurrency::Money) >= _producerBuildCosts;
    show(_buildable, _producerData->PrecursorProducersAreBuilt && affordable, &ProducerViewModel::buildableChanged);
}

// Types that differ by whole thousands share an id: 1007 and 2007 both give the trade 7.
QString ProducerViewModel::GetSelectableID() const {
    // Variants of a trade are selected as the trade itself, and saved games spell
    // one of them differently.
    const auto trade = ProducerType(int(_producerType) % 1000);
    return trade == ProducerType::SheepFarm ? enumName(SelectableID::Sheepfarm) : enumName(trade);
}

QString ProducerViewModel::ClickClip() const { return _template ? _template->SelectionSound : QString(); }

// Uses the full type, so here a variant has an id of its own, unlike in GetSelectableID().
QString ProducerViewModel::selectionBlockableID() const {
    return ProducerViewModelBlockableService::GetSelectionBlockableID(_producerType);
}

QString ProducerViewModel::deselectionBlockableID() const {
    return ProducerViewModelBlockableService::GetDeselectionBlockableID(_producerType);
}

}
