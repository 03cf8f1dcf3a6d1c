#pragma once

#include "core/kinds/BossTownType.h"
#include "engine/scene/Stage.h"
#include "ui/popups/AdvisorPopupViewModel.h"
#include "ui/popups/ManagerUses.h"
#include "ui/popups/TimeWarp.h"
#include "ui/popups/TranslatedListPopupViewModel.h"

namespace Quillmere {

class BossTownData;
class DailyBonusCardData;
class TownData;
class WorkerManagerData;
struct ManagerPlan;

/// Makes every popup of the game. They are not shown until the PopupHandler is asked to.
class PopupCreationService {
public:
    using Action = std::function<void()>;

    explicit PopupCreationService(Container& container) : _container(container) {}

    PopupViewModel& CreateExitGamePopup() { return make("ui/popups/ExitGamePopupLook.qml"); }

    PopupViewModel& CreateLevelUpPopup(TownData& town) { return make("rewards/levelup/LevelUpPopupLook.qml", town); }
    PopupViewModel& CreateOfflineTimePopup(TownData& town) {
        return make("rewards/bonuses/OfflineTimePopupLook.qml", town);
    }

    PopupViewModel& CreateBossTownRewardsPopup(BossTownData& bossTown) {
        return make("events/bosstowns/BossTownRewardsPopupLook.qml", bossTown);
    }
    PopupViewModel& CreateAddBossTownTimePopup(BossTownData& bossTown) {
        return make("events/bosstowns/AddBossTownTimePopupLook.qml", bossTown);
    }

    PopupViewModel& CreateBuildTownPopup(TownData& town) { return make("world/tokens/BuildTownPopupLook.qml", town); }
    PopupViewModel& CreateBuyTownBuildingMaterialPopup(TownData& town) {
        return make("world/tokens/BuyTownBuildingMaterialPopupLook.qml", town);
    }
    PopupViewModel& CreateReduceBuildTimePopup(TownData& town) {
        return make("world/tokens/ReduceBuildTimePopupLook.qml", town);
    }

    PopupViewModel& CreateUnlockDistributeWorkersPopup(Action submit, double diamondCosts) {
        return unlock("UnlockDistributeWorkers", std::move(submit), diamondCosts);
    }
    PopupViewModel& CreateUnlockMultiBuildPopup(Action submit, double diamondCosts) {
        return unlock("UnlockMultiBuild", std::move(submit), diamondCosts);
    }
    PopupViewModel& CreateDistributeWorkersPopup(ManagerUseData& uses, ManagerPlan& plan, Action submit) {
        return make("production/workers/DistributeWorkersPopupLook.qml", ManagerUse{uses, std::move(submit)}, plan);
    }
    PopupViewModel& CreateMultiBuildPopup(ManagerUseData& uses, Action submit, ManagerPlan& plan) {
        return make("production/workers/MultiBuildPopupLook.qml", ManagerUse{uses, std::move(submit)}, plan);
    }
    PopupViewModel& CreateUseWorkerManagerPopup(ManagerUseData& uses, Action submit) {
        return make("production/workers/UseWorkerManagerPopupLook.qml", ManagerUse{uses, std::move(submit)});
    }
    PopupViewModel& CreateWorkerManagerAlreadyInUsePopup(WorkerManagerData& manager) {
        return make("production/workers/WorkerManagerInUsePopupLook.qml", manager);
    }
    PopupViewModel& CreateRetrieveAllWorkersOfTownPopup(ManagerUseData& uses, Action submit, double diamondCosts,
                                                        double workersToRetrain) {
        return make("production/workers/RetrainPopupLook.qml",
                    RetrainUse{{uses, std::move(submit), diamondCosts, false}, workersToRetrain});
    }
    PopupViewModel& CreateVIPLevelsPopup() { return make("progression/vip/VIPLevelsPopupLook.qml"); }

    PopupViewModel& CreateTimeWarpPopup(TimeWarpUse use) {
        return make("rewards/timewarps/TimeWarpPopupLook.qml", std::move(use));
    }
    PopupViewModel& CreateAfterTimeWarpPopup(TimeWarpGain gain) {
        return make("rewards/timewarps/AfterTimeWarpPopupLook.qml", std::move(gain));
    }
    PopupViewModel& CreateUseEventfulDaysPopup(EventfulDaysUse use) {
        return make("rewards/eventfuldays/UseEventfulDaysPopupLook.qml", std::move(use));
    }

    PopupViewModel& CreateDailyBonusCardPopup(std::shared_ptr<DailyBonusCardData> card) {
        return make("rewards/dailybonus/DailyBonusCardLook.qml", std::move(card));
    }
    PopupViewModel& CreateBuyDailyBonusRewardPopup(std::shared_ptr<DailyBonusCardData> card, int index) {
        return make("rewards/dailybonus/BuyDailyBonusRewardPopupLook.qml", DailyBonusOffer{std::move(card), index});
    }

    PopupViewModel& CreateKingdomLevelDescriptionPopup() { return advise(Advice::KingdomLevelDescription); }
    PopupViewModel& CreateKingdomViewLockedPopup() { return advise(Advice::KingdomViewLocked); }
    PopupViewModel& CreateNotEnoughBuildingMaterialPopup() { return advise(Advice::NotEnoughBuldingMaterial); }
    PopupViewModel& CreateNotEnoughWorkersForRetrainingPopup() { return advise(Advice::NotEnoughWorkersForRetraining); }
    PopupViewModel& CreateIncreaseVIPLevelForMoreUsesPopup() { return advise(Advice::IncreaseVIPLevelForMoreUses); }
    PopupViewModel& CreateDistributeWorkersBeforeTimeWarpPopup() {
        return advise(Advice::NotEnoughProductionForTimeWarp);
    }
    PopupViewModel& CreateNotEnoughWorkersForDistributionPopup() {
        return advise(Advice::NotEnoughWorkersForDistribution);
    }
    PopupViewModel& CreateNotEnoughMoneyForMultiBuildPopup() { return advise(Advice::NotEnoughMoneyForMultiBuild); }
    PopupViewModel& CreateUseInTownHallPopup() { return advise(Advice::UseInTownHall); }
    PopupViewModel& CreateDragonIslandTeaserPopup() { return advise(Advice::DragonIslandTeaser); }
    PopupViewModel& CreateIslandSettingTeaserPopup() { return advise(Advice::IslandSettingTeaser); }
    PopupViewModel& CreateNoManagerInBossTownPopup(BossTownType type);
    PopupViewModel& CreateCredentialsWrongPopup() { return advise(Advice::CredentialsWrong); }

    /// The names are keys of texts.
    PopupViewModel& CreateBuildProducerFirstPopup(const QStringList& precursorNames) {
        return list(TranslatedList::BuildProducerFirst, precursorNames);
    }
    PopupViewModel& CreateBuildTownsFirstPopup(const QStringList& precursorNames) {
        return list(TranslatedList::BuildTownsFirst, precursorNames);
    }

private:
    using Advice = AdvisorPopupViewModel::ConstructionOption;
    using TranslatedList = TranslatedListPopupViewModel::ConstructionOption;

    template<class... Data>
    PopupViewModel& make(const char* look, Data&&... data) {
        return create<PopupViewModel>(_container, look, nullptr, std::forward<Data>(data)...);
    }
    PopupViewModel& unlock(const char* option, Action submit, double diamondCosts) {
        return make("production/workers/UnlockManagerPopupLook.qml",
                    ManagerUnlock{option, std::move(submit), diamondCosts});
    }
    PopupViewModel& advise(Advice advice) {
        return make("ui/popups/AdvisorPopupLook.qml", AdvisorPopupViewModel::ConstructionData{advice});
    }
    PopupViewModel& list(TranslatedList kind, const QStringList& names) {
        return make("ui/popups/TranslatedListPopupLook.qml",
                    TranslatedListPopupViewModel::ConstructionData{kind, names});
    }

    Container& _container;
};

}
