#pragma once

#include "core/blocking/GlobalBlockableID.h"
#include "core/blocking/RegionBlockableID.h"
#include "core/blocking/TownBlockableID.h"
#include "core/kinds/InventoryItemType.h"
#include "core/kinds/ProducerType.h"
#include "engine/data/Describe.h"
#include "engine/events/Event.h"
#include "progression/tutorial/TutorialPart.h"

#include <QStringList>

namespace Quillmere {

class BlockableService;
class KingdomData;
class KingdomDataRepository;
class MessagingService;

/// The base of parts that change which controls can be used. Designers list the controls.
class ModifyBlockableStatus : public TutorialPart {
public:
    explicit ModifyBlockableStatus(BlockableService& blocking) : blocking(blocking) {}

    std::vector<GlobalBlockableID> _globalBlockablesToActivate;
    std::vector<RegionBlockableID> _regionBlockablesToActivate;
    std::vector<TownBlockableID> _townBlockablesToActivate;

    void describe(Members& members) {
        members("_globalBlockablesToActivate", _globalBlockablesToActivate);
        members("_regionBlockablesToActivate", _regionBlockablesToActivate);
        members("_townBlockablesToActivate", _townBlockablesToActivate);
    }
    /// The ids of the listed controls.
    QStringList ids() const;

protected:
    BlockableService& blocking;
};

/// While the step is on screen, nothing but the listed controls can be used.
class ExclusiveBlockableTutorialActivator : public ModifyBlockableStatus {
public:
    using ModifyBlockableStatus::ModifyBlockableStatus;

    bool _useDefaultUnblockIDs = true;
    bool _unblockAllOnTutorialHide = false;

    void describe(Members& members) {
        members("_useDefaultUnblockIDs", _useDefaultUnblockIDs);
        members("_unblockAllOnTutorialHide", _unblockAllOnTutorialHide);
        ModifyBlockableStatus::describe(members);
    }
    void begin(TutorialViewModel& step) override;
    /// The ids of all controls that can be used, in the order in which the player presses them.
    QStringList allowed() const { return ids() + alsoAllowed(); }

protected:
    virtual void Block();
    bool blocks() const { return _blocks; }

private:
    void Unblock();
    /// The ids of controls that can be used besides the listed ones.
    virtual QStringList alsoAllowed() const { return {}; }

    bool _blocks = false;
};

/// Lets the player tap nothing but one town on the map.
class TapTownTutorialViewModel : public ExclusiveBlockableTutorialActivator {
public:
    using ExclusiveBlockableTutorialActivator::ExclusiveBlockableTutorialActivator;

    QString _townID;

    void describe(Members& members) {
        members("_townID", _townID);
        ExclusiveBlockableTutorialActivator::describe(members);
    }

private:
    QStringList alsoAllowed() const override;
};

/// Lets the player only select a producer and use the listed controls with it. The first of these controls is the goal
/// of the step, and works with no other producer.
class SelectProducerTutorialViewModel : public ExclusiveBlockableTutorialActivator {
public:
    SelectProducerTutorialViewModel(BlockableService& blocking, KingdomDataRepository& kingdom,
                                    MessagingService& messages);

    ProducerType _producerID = ProducerType::Undefined;
    /// Further producers that can be selected.
    std::vector<ProducerType> _otherProducerIDs;

    void describe(Members& members) {
        members("_producerID", _producerID);
        members("_otherProducerIDs", _otherProducerIDs);
        ExclusiveBlockableTutorialActivator::describe(members);
    }

private:
    void Block() override;
    QStringList alsoAllowed() const override;
    void followSelection();

    const KingdomData& _kingdom;
    Subscription _selection;
};

}
