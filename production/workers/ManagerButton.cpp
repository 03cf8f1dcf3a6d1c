#include "production/workers/ManagerButton.h"

#include "core/cheats/CheatSettings.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/templates/TemplateRepositories.h"
#include "production/workers/DistributeWorkersService.h"
#include "production/workers/MaximizeEfficiencyService.h"
#include "state/features/ManagerUseData.h"
#include "state/towns/TownData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {
namespace {

void countUse(ManagerUseData& uses) { uses.SetUses(uses.Uses() + 1); }

}

void ManagerButton::employ(TownData& here, int costs, PopupCreationService& creation, PopupHandler& popupHandler,
                           const TownTemplateRepository& towns, const CheatSettings* cheats) {
    town = &here;
    popups = &creation;
    _popupHandler = &popupHandler;
    _towns = &towns;
    _cheats = cheats;
    _price = costs;
}

void ManagerButton::follow(const QString& recruitedOption) {
    _recruitedOption = recruitedOption;
    town->addObserver(recruitedOption, this, &ManagerButton::update);
    update();
}

/// The boss whose town this is, where no manager works.
BossTownType ManagerButton::feared() const {
    if (_cheats && _cheats->CheatsEnabled) return BossTownType::Unset;
    return _towns->GetTemplateOfLocation(town->LocationID)->BossTownType;
}

void ManagerButton::update() {
    _recruited = isRecruited();
    _refuses = feared() != BossTownType::Unset;
    _costs = _recruited || _refuses ? 0 : _price;
    emit changed();
}

void ManagerButton::click() {
    if (feared() != BossTownType::Unset) return show(popups->CreateNoManagerInBossTownPopup(feared()));
    if (isRecruited()) return work();
    PopupViewModel& popup = offer([recruit = recruitment(), button = Ref(this)] {
        recruit();
        if (button) button->click();
    });
    // The player may accept the popup of an earlier visit first. This one then closes.
    town->addObserver(_recruitedOption, popup, [&popup] { popup.StartOutAnimation(); });
    show(popup);
}

void ManagerButton::show(PopupViewModel& popup) const { _popupHandler->RequestDisplayPopup(popup); }

void DistributeWorkersButton::Construct(TownData& here, const DistributeWorkersService& distribution,
                                        const WorkerManagerService& managers,
                                        const WorkerManagerService::Settings& settings, PopupCreationService& creation,
                                        PopupHandler& popupHandler, const TownTemplateRepository& towns,
                                        const CheatSettings* cheats) {
    employ(here, distribution.Cost(), creation, popupHandler, towns, cheats);
    _distribution = &distribution;
    _managers = &managers;
    _settings = &settings;
}

void DistributeWorkersButton::created() {
    follow(TownData::ObservableOptions::DistributeWorkersUnlocked);
    town->WorkerManagerData->BonusActive.observe(this, &DistributeWorkersButton::showWork);
    _settings->UseDistributeWorkersFunctionality.observe(this, &DistributeWorkersButton::showWork);
    showWork();
}

void DistributeWorkersButton::showWork() {
    _bonusActive = town->WorkerManagerData->BonusActive;
    _distributes = _settings->UseDistributeWorkersFunctionality;
    emit workChanged();
}

bool DistributeWorkersButton::isRecruited() const { return town->DistributeWorkersUnlocked(); }

PopupViewModel& DistributeWorkersButton::offer(std::function<void()> accepted) {
    return popups->CreateUnlockDistributeWorkersPopup(std::move(accepted), _distribution->Cost());
}

std::function<void()> DistributeWorkersButton::recruitment() const {
    return [&here = *town] { here.SetDistributeWorkersUnlocked(true); };
}

void DistributeWorkersButton::work() {
    if (_settings->UseDistributeWorkersFunctionality)
        distribute();
    else
        spurOn();
}

void DistributeWorkersButton::distribute() {
    ManagerPlan plan = _distribution->SimulateWorkerDistribution(*town);
    if (!(plan.costs > 0)) return show(popups->CreateNotEnoughWorkersForDistributionPopup());
    ManagerUseData& uses = _distribution->GetManagerUseData();
    show(popups->CreateDistributeWorkersPopup(uses, plan, [plan, &uses, &distribution = *_distribution] {
        if (distribution.ApplySimulationResult(plan)) countUse(uses);
    }));
}

void DistributeWorkersButton::spurOn() {
    WorkerManagerData& manager = *town->WorkerManagerData;
    if (_managers->IsBonusRunning(manager)) return show(popups->CreateWorkerManagerAlreadyInUsePopup(manager));
    ManagerUseData& uses = _distribution->GetManagerUseData();
    show(popups->CreateUseWorkerManagerPopup(uses, [&manager, &uses, &managers = *_managers] {
        if (managers.ActivateBonus(manager)) countUse(uses);
    }));
}

void MaximizeEfficiencyButton::Construct(TownData& here, const MaximizeEfficiencyService& maximization,
                                         const MessagingService& messages, PopupCreationService& creation,
                                         PopupHandler& popupHandler, const TownTemplateRepository& towns,
                                         const CheatSettings* cheats) {
    employ(here, maximization.Cost(), creation, popupHandler, towns, cheats);
    _maximization = &maximization;
    _messages = &messages;
}

void MaximizeEfficiencyButton::created() { follow(TownData::ObservableOptions::MultiBuildUnlocked); }

bool MaximizeEfficiencyButton::isRecruited() const { return town->MultiBuildUnlocked; }

PopupViewModel& MaximizeEfficiencyButton::offer(std::function<void()> accepted) {
    return popups->CreateUnlockMultiBuildPopup(std::move(accepted), _maximization->Cost());
}

std::function<void()> MaximizeEfficiencyButton::recruitment() const {
    return [&here = *town, &messages = *_messages] {
        here.MultiBuildUnlocked = true;
        messages.Broadcast(TownEvents::MaximizeEfficiencyUnlocked, true);
    };
}

void MaximizeEfficiencyButton::work() {
    ManagerPlan plan = _maximization->MaximizeTownEfficiency(*town);
    if (!(plan.costs > 0)) return show(popups->CreateNotEnoughMoneyForMultiBuildPopup());
    ManagerUseData& uses = _maximization->GetManagerUseData();
    show(popups->CreateMultiBuildPopup(
        uses,
        [plan, &uses, &maximization = *_maximization] {
            if (maximization.ApplySimulationResults(plan)) countUse(uses);
        },
        plan));
}

}
