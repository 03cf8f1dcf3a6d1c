/*
 * Implements the parts of tutorial steps that restrict which controls the player can use, during a
 * step or after it. The parts translate their configured enumeration values, towns and producers
 * into control ids and hand these to BlockableService, whose state they share. The exclusive parts
 * built on ExclusiveBlockableTutorialActivator block when the step is displayed and can unblock
 * when it hides; others act at the step's begin, when it is solved or at its end. Several do
 * nothing if the step's ApplyTutorialEffects() is false.
 */
#include "progression/tutorial/BlockingParts.h"

#include "core/blocking/BlockableService.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/data/EnumNames.h"
#include "production/views/SelectedProducer.h"
#include "progression/tutorial/TutorialInstaller.h"
#include "progression/tutorial/TutorialViewModel.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "world/producers/ProducerViewModelBlockableService.h"
#include "world/tokens/RegionTownViewModelBlockableService.h"

namespace Quillmere {

namespace {

// The name of an enumerator serves as the control's id, so renaming one changes which control is
// meant.
template<class Enumeration>
void append(QStringList& ids, const std::vector<Enumeration>& values) {
    for (const Enumeration value : values)
        ids << enumName(value);
}

// The parts that concern a town all build its id here, so that blocking and allowing refer to the
// same control.
QString townBlockableID(const QString& town) { return RegionTownViewModelBlockableService::GetTownBlockableID(town); }

/// Lets the player use nothing but a power-up.
class ExclusiveBlockableTutorialItemSelect : public ExclusiveBlockableTutorialActivator {
public:
    using ExclusiveBlockableTutorialActivator::ExclusiveBlockableTutorialActivator;

    InventoryItemType _itemType = InventoryItemType::Unset;

    void describe(Members& members) {
        members("_itemType", _itemType);
        // Without this call the members inherited from the base would not be described.
        ExclusiveBlockableTutorialActivator::describe(members);
    }

private:
    QStringList alsoAllowed() const override { return {enumName(_itemType)}; }
};

/// From the step's start on the player can tap one town and what can always be used.
struct ExclusiveTutorialProducerSelect : TutorialPart {
    explicit ExclusiveTutorialProducerSelect(BlockableService& blocking) : _blocking(blocking) {}

    QString _townID;
    DESCRIBE(_townID)

    void begin(TutorialViewModel&) override { _blocking.BlockAllBut({townBlockableID(_townID)}, true); }

private:
    BlockableService& _blocking;
};

/// During the step the listed controls are added to those that stay usable when everything else is blocked, or are
/// taken out of them.
template<bool add>
class ModifyDefaultUnblockIDsDuringTutorial : public ModifyBlockableStatus {
public:
    using ModifyBlockableStatus::ModifyBlockableStatus;

    // If false, the change to the default ids outlasts the step.
    bool _resetDefaultIDsOnTutorialHide = true;

    void describe(Members& members) {
        members("_resetDefaultIDsOnTutorialHide", _resetDefaultIDsOnTutorialHide);
        ModifyBlockableStatus::describe(members);
    }
    // Applies the change at once and registers the opposite one for the hiding of the step. With
    // add being true the ids are added now and removed then; with false they are removed now and
    // added then.
    void begin(TutorialViewModel& step) override {
        if (!step.ApplyTutorialEffects()) return;
        change(add);
        if (_resetDefaultIDsOnTutorialHide) step.OnHideStart.add(*this, [this] { change(!add); });
    }

private:
    void change(bool adding) { adding ? blocking.AddDefaultUnblockID(ids()) : blocking.RemoveDefaultUnblockID(ids()); }
};
// Gives this variant of the template a type name of its own, under which addBlockingParts lists
// it.
struct AddDefaultUnblockIDsDuringTutorial : ModifyDefaultUnblockIDsDuringTutorial<true> {
    using ModifyDefaultUnblockIDsDuringTutorial::ModifyDefaultUnblockIDsDuringTutorial;
};
struct RemoveDefaultUnblockIDsDuringTutorial : ModifyDefaultUnblockIDsDuringTutorial<false> {
    using ModifyDefaultUnblockIDsDuringTutorial::ModifyDefaultUnblockIDsDuringTutorial;
};

/// The listed controls are blocked for good once the step is over.
struct BlockOnTutorialDestroy : ModifyBlockableStatus {
    using ModifyBlockableStatus::ModifyBlockableStatus;

    // Remembered because end() receives no step to ask.
    void begin(TutorialViewModel& step) override { _isEffective = step.ApplyTutorialEffects(); }
    void end() override {
        if (_isEffective) blocking.SetBlockable(ids(), true);
    }

private:
    bool _isEffective = false;
};

/// A town cannot be tapped any more once the step is solved.
struct BlockTownSelectionOnTutorialSolved : TutorialPart {
    explicit BlockTownSelectionOnTutorialSolved(BlockableService& blocking) : _blocking(blocking) {}

    QString _townID;
    DESCRIBE(_townID)

    void begin(TutorialViewModel& step) override {
        // The town is blocked when the step is solved, not when it hides, and this part never
        // releases it.
        step.OnSolved.add(*this, [this] { _blocking.SetBlockable(townBlockableID(_townID), true); });
    }

private:
    BlockableService& _blocking;
};

}

// Joins the global, region and town controls into one list, in this order. There are three lists
// because their values may come from different enumerations; empty ones add nothing.
QStringList ModifyBlockableStatus::ids() const {
    QStringList ids;
    append(ids, _globalBlockablesToActivate);
    append(ids, _regionBlockablesToActivate);
    append(ids, _townBlockablesToActivate);
    return ids;
}

// Only registers the handlers, so nothing is blocked until the step is displayed. Without
// _unblockAllOnTutorialHide the block remains after the step, and something else has to lift it.
void ExclusiveBlockableTutorialActivator::begin(TutorialViewModel& step) {
    if (!step.ApplyTutorialEffects()) return;
    step.OnDisplayStart.add(this, &ExclusiveBlockableTutorialActivator::Block);
    if (_unblockAllOnTutorialHide) step.OnHideStart.add(this, &ExclusiveBlockableTutorialActivator::Unblock);
}

void ExclusiveBlockableTutorialActivator::Block() {
    _blocks = true;
    blocking.BlockAllBut(allowed(), _useDefaultUnblockIDs);
}

void ExclusiveBlockableTutorialActivator::Unblock() {
    // A second call could undo the block of another step.
    if (std::exchange(_blocks, false)) blocking.ToggleBlockOfEverything(false, _useDefaultUnblockIDs);
}

// The subscription exists from construction on, so selections are reported before the step blocks
// anything. followSelection() ignores them as long as blocks() is false.
SelectProducerTutorialViewModel::SelectProducerTutorialViewModel(BlockableService& blocking,
                                                                 KingdomDataRepository& kingdom,
                                                                 MessagingService& messages)
    : ExclusiveBlockableTutorialActivator(blocking),
      _kingdom(kingdom.Data()),
      _selection(messages.subscribe(TownEvents::BuildingSelected, [this](const QString&) { followSelection(); })) {}

// The base has to block first, because followSelection() does nothing before that. The call then
// covers a producer that was selected before the step was displayed.
void SelectProducerTutorialViewModel::Block() {
    ExclusiveBlockableTutorialActivator::Block();
    followSelection();
}

// Keeps the first of the town controls blocked while a wrong producer is selected. If the step
// wants producer A, selecting B blocks the control, and selecting A or having none selected frees
// it. It needs a loaded town and at least one configured town control, and otherwise leaves
// everything as it is.
void SelectProducerTutorialViewModel::followSelection() {
    const TownData* town = _kingdom.LoadedScenesData->CurrentTown;
    if (!blocks() || !town || _townBlockablesToActivate.empty()) return;
    const ProducerData* selected = selectedProducer(*town);
    blocking.SetBlockable(enumName(_townBlockablesToActivate.front()),
                          selected && selected->ProducerTypeID != _producerID);
}

// Selecting the other listed producers stays possible too, although followSelection() then blocks
// the first town control until the wanted one is selected.
QStringList SelectProducerTutorialViewModel::alsoAllowed() const {
    QStringList ids{ProducerViewModelBlockableService::GetSelectionBlockableID(_producerID)};
    for (const ProducerType other : _otherProducerIDs)
        ids << ProducerViewModelBlockableService::GetSelectionBlockableID(other);
    return ids;
}

QStringList TapTownTutorialViewModel::alsoAllowed() const { return {townBlockableID(_townID)}; }

void addBlockingParts(TutorialPartKinds& kinds) {
    kinds.add<ExclusiveBlockableTutorialActivator, SelectProducerTutorialViewModel, TapTownTutorialViewModel,
              ExclusiveBlockableTutorialItemSelect, ExclusiveTutorialProducerSelect, AddDefaultUnblockIDsDuringTutorial,
              RemoveDefaultUnblockIDsDuringTutorial, BlockOnTutorialDestroy, BlockTownSelectionOnTutorialSolved>();
}

}
