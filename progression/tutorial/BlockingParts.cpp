#include "progression/tutorial/BlockingParts.h"

#include "core/blocking/BlockableService.h"
#include "engine/data/EnumNames.h"
#include "progression/tutorial/TutorialInstaller.h"
#include "progression/tutorial/TutorialViewModel.h"
#include "world/producers/ProducerViewModelBlockableService.h"

namespace Quillmere {

namespace {

template<class Enumeration>
void append(QStringList& ids, const std::vector<Enumeration>& values) {
    for (const Enumeration value : values)
        ids << enumName(value);
}

QString townBlockableID(const QString& town) { return "TapTown" + town; }

/// The player is to tap a town on the map.
class TapTownTutorialViewModel : public ExclusiveBlockableTutorialActivator {
public:
    using ExclusiveBlockableTutorialActivator::ExclusiveBlockableTutorialActivator;

    QString _townID;

    void describe(Members& members) {
        members("_townID", _townID);
        ExclusiveBlockableTutorialActivator::describe(members);
    }

private:
    QStringList alsoAllowed() const override { return {townBlockableID(_townID)}; }
};

/// The player is to use a power-up.
class ExclusiveBlockableTutorialItemSelect : public ExclusiveBlockableTutorialActivator {
public:
    using ExclusiveBlockableTutorialActivator::ExclusiveBlockableTutorialActivator;

    InventoryItemType _itemType = InventoryItemType::Unset;

    void describe(Members& members) {
        members("_itemType", _itemType);
        ExclusiveBlockableTutorialActivator::describe(members);
    }

private:
    QStringList alsoAllowed() const override { return {enumName(_itemType)}; }
};

/// During the step the listed controls are among those that stay usable when everything else is blocked, or no longer.
template<bool add>
class ModifyDefaultUnblockIDsDuringTutorial : public ModifyBlockableStatus {
public:
    using ModifyBlockableStatus::ModifyBlockableStatus;

    bool _resetDefaultIDsOnTutorialHide = true;

    void describe(Members& members) {
        members("_resetDefaultIDsOnTutorialHide", _resetDefaultIDsOnTutorialHide);
        ModifyBlockableStatus::describe(members);
    }
    void begin(TutorialViewModel& step) override {
        if (!step.ApplyTutorialEffects()) return;
        change(add);
        if (_resetDefaultIDsOnTutorialHide) step.OnHideStart.add(*this, [this] { change(!add); });
    }

private:
    void change(bool adding) { adding ? blocking.AddDefaultUnblockID(ids()) : blocking.RemoveDefaultUnblockID(ids()); }
};
struct AddDefaultUnblockIDsDuringTutorial : ModifyDefaultUnblockIDsDuringTutorial<true> {
    using ModifyDefaultUnblockIDsDuringTutorial::ModifyDefaultUnblockIDsDuringTutorial;
};
struct RemoveDefaultUnblockIDsDuringTutorial : ModifyDefaultUnblockIDsDuringTutorial<false> {
    using ModifyDefaultUnblockIDsDuringTutorial::ModifyDefaultUnblockIDsDuringTutorial;
};

/// The listed controls are blocked for good once the step is over.
struct BlockOnTutorialDestroy : ModifyBlockableStatus {
    using ModifyBlockableStatus::ModifyBlockableStatus;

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
        step.OnSolved.add(*this, [this] { _blocking.SetBlockable(townBlockableID(_townID), true); });
    }

private:
    BlockableService& _blocking;
};

}

QStringList ModifyBlockableStatus::ids() const {
    QStringList ids;
    append(ids, _globalBlockablesToActivate);
    append(ids, _regionBlockablesToActivate);
    append(ids, _townBlockablesToActivate);
    return ids;
}

void ExclusiveBlockableTutorialActivator::begin(TutorialViewModel& step) {
    if (!step.ApplyTutorialEffects()) return;
    step.OnDisplayStart.add(this, &ExclusiveBlockableTutorialActivator::Block);
    if (_unblockAllOnTutorialHide) step.OnHideStart.add(this, &ExclusiveBlockableTutorialActivator::Unblock);
}

void ExclusiveBlockableTutorialActivator::Block() {
    _blocks = true;
    blocking.BlockAllBut(ids() + alsoAllowed(), _useDefaultUnblockIDs);
}

void ExclusiveBlockableTutorialActivator::Unblock() {
    // Another step may block by now.
    if (std::exchange(_blocks, false)) blocking.ToggleBlockOfEverything(false, _useDefaultUnblockIDs);
}

QStringList SelectProducerTutorialViewModel::alsoAllowed() const {
    QStringList ids{ProducerViewModelBlockableService::GetSelectionBlockableID(_producerID)};
    for (const ProducerType other : _otherProducerIDs)
        ids << ProducerViewModelBlockableService::GetSelectionBlockableID(other);
    return ids;
}

void addBlockingParts(TutorialPartKinds& kinds) {
    kinds.add<ExclusiveBlockableTutorialActivator, SelectProducerTutorialViewModel, TapTownTutorialViewModel,
              ExclusiveBlockableTutorialItemSelect, AddDefaultUnblockIDsDuringTutorial,
              RemoveDefaultUnblockIDsDuringTutorial, BlockOnTutorialDestroy, BlockTownSelectionOnTutorialSolved>();
}

}
