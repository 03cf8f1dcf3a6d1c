#include "core/messages/MessageKeys.h"
#include "progression/conditions/ConditionInstaller.h"
#include "progression/conditions/GameCondition.h"
#include "state/towns/ISelectableObject.h"

namespace Quillmere {
namespace {

struct ProducerCondition : GameCondition {
    using GameCondition::GameCondition;

    ProducerType _producerType = ProducerType::Undefined; ///< Undefined stands for any type

    bool isOfType(const ProducerData& producer) const {
        return _producerType == ProducerType::Undefined || producer.ProducerTypeID == _producerType;
    }
    template<class Test>
    bool anyIn(const QString& townID, Test test) const {
        return std::ranges::any_of(kingdom().GetTownDatas(), [&](const TownData* town) {
            return (townID.isEmpty() || town->LocationID == townID) &&
                   std::ranges::any_of(town->GetProducerDatas(), [&](const ProducerData* producer) {
                       return isOfType(*producer) && test(*producer);
                   });
        });
    }
};

struct ProducerEfficiencyLargerEqualsCondition : ProducerCondition {
    using ProducerCondition::ProducerCondition;

    float _efficiencyToEqualOrSurpass = 0;
    QString _townLocationID;
    RegionName _region = RegionName::Undefinied;
    DESCRIBE(_efficiencyToEqualOrSurpass, _producerType, _townLocationID, _region)

    void Activate() override {
        SetConditionFulfilled(!_townLocationID.isEmpty() && anyIn(_townLocationID, [&](const ProducerData& producer) {
            return isInRegion(producer) && producer.ProductionEfficiency() > _efficiencyToEqualOrSurpass;
        }));
        on(ProducerEvents::ProducerEfficiency, [this](const ProducerData& producer) {
            if (isOfType(producer) && producer.DataParent->LocationID == _townLocationID && isInRegion(producer))
                SetConditionFulfilled(producer.ProductionEfficiency() >= _efficiencyToEqualOrSurpass);
        });
    }
    bool isInRegion(const ProducerData& producer) const { return producer.DataParent->DataParent->RegionID == _region; }
};

struct ProducerOutputLevelReachedCondition : ProducerCondition {
    using ProducerCondition::ProducerCondition;

    int _levelToReach = 0;
    QString _townID;
    DESCRIBE(_levelToReach, _producerType, _townID)

    void Activate() override {
        check();
        on(ProducerEvents::ProducerOutputLevelChange, [this](const ProducerData& producer) {
            if (_townID.isEmpty() || producer.DataParent->LocationID == _townID) check();
        });
    }
    void check() {
        SetConditionFulfilled(
            anyIn(_townID, [&](const ProducerData& producer) { return producer.OutputLevel >= _levelToReach; }));
    }
};

struct ProducerOutputUpgradePossibleCondition : ProducerCondition {
    using ProducerCondition::ProducerCondition;

    QString _townID; ///< the town plays no part in the first look
    DESCRIBE(_producerType, _townID)

    void Activate() override {
        SetConditionFulfilled(
            anyIn({}, [](const ProducerData& producer) { return producer.OutputLevelUpgradePossible.get(); }));
        on(ProducerEvents::ProducerOutputLevelUpgradePossibleChange, [this](const ProducerData& producer) {
            if (producer.ProducerTypeID == _producerType && producer.DataParent->LocationID == _townID)
                SetConditionFulfilled(producer.OutputLevelUpgradePossible);
        });
    }
};

struct ProducerSelectedCondition : GameCondition {
    using GameCondition::GameCondition;

    QString _selectableId;
    QString _townID; ///< plays no part in the first look
    DESCRIBE(_selectableId, _townID)

    void Activate() override {
        SetConditionFulfilled(std::ranges::any_of(kingdom().GetTownDatas(), [&](const TownData* town) {
            return town->ObjectSelectionData->SelectedObjectSelectableID == _selectableId;
        }));
        on(ProducerEvents::ProducerSelectionChange, [this](ISelectableObject* selected, const TownData& town) {
            if (town.LocationID == _townID)
                SetConditionFulfilled(selected && selected->GetSelectableID() == _selectableId);
        });
    }
};

struct ProducerTappedFactorLargerAsCondition : ProducerCondition {
    using ProducerCondition::ProducerCondition;

    float _factorToSurpass = 0;
    DESCRIBE(_factorToSurpass, _producerType)

    void Activate() override {
        on(ProducerEvents::ProducerTapFactorChange, [this](const ProducerData& producer) {
            if (isOfType(producer)) SetConditionFulfilled(isTapped(producer));
        });
        SetConditionFulfilled(anyIn({}, [this](const ProducerData& producer) { return isTapped(producer); }));
    }
    bool isTapped(const ProducerData& producer) const {
        return _producerType != ProducerType::Undefined && producer.TapFactor > _factorToSurpass;
    }
};

struct ProducerTickFinishedCondition : ProducerCondition {
    using ProducerCondition::ProducerCondition;
    DESCRIBE(_producerType)

    void Activate() override {
        on(ProducerEvents::ProducerTickFinished, [this](const ProducerData& producer) {
            if (isOfType(producer)) pulse();
        });
    }
};

struct ProducerWorkerLevelReachedCondition : ProducerCondition {
    using ProducerCondition::ProducerCondition;

    int _levelToReach = 0;
    DESCRIBE(_levelToReach, _producerType)

    void Activate() override {
        const auto isReached = [this](const ProducerData& producer) { return producer.WorkerLevel >= _levelToReach; };
        SetConditionFulfilled(anyIn({}, isReached));
        on(ProducerEvents::ProducerWorkerLevelChange, [=, this](const ProducerData& producer) {
            SetConditionFulfilled(isReached(producer) && isOfType(producer));
        });
    }
};

}

void addProducerConditions(ConditionKinds& kinds) {
    kinds.add<ProducerEfficiencyLargerEqualsCondition, ProducerOutputLevelReachedCondition,
              ProducerOutputUpgradePossibleCondition, ProducerSelectedCondition, ProducerTappedFactorLargerAsCondition,
              ProducerTickFinishedCondition, ProducerWorkerLevelReachedCondition>();
}

}
