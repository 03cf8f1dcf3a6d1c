#pragma once

#include "core/kinds/BossTownType.h"
#include "engine/scene/Stage.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class ActionEvent;
class BluePrint;
class BossTownData;
class DailyBonusCardData;
class ManagerUseData;
class TownData;
class WonderSeason;
class WorkerManagerData;
struct AccountQuestion;
struct EventfulDaysUse;
struct ManagerPlan;
struct TimeWarpGain;
struct TimeWarpUse;

/// Makes every popup of the game. They are not shown until the PopupHandler is asked to.
/// Each operation is defined in the folder of its feature, beside the popup's look.
class PopupCreationService {
public:
    using Action = std::function<void()>;

    explicit PopupCreationService(Container& container) : _container(container) {}

    PopupViewModel& CreateExitGamePopup();
    PopupViewModel& CreateSaveRecoveryPopup();

    PopupViewModel& CreateLevelUpPopup(TownData& town);
    PopupViewModel& CreateOfflineTimePopup(TownData& town);

    PopupViewModel& CreateBossTownRewardsPopup(BossTownData& bossTown);
    PopupViewModel& CreateAddBossTownTimePopup(BossTownData& bossTown);

    PopupViewModel& CreateWonderDonatePopup();
    PopupViewModel& CreateWonderRewardInfoPopup(std::shared_ptr<WonderSeason> season, int grade);
    /// Rank 0 is the first place.
    PopupViewModel& CreateWonderRewardPopup(std::shared_ptr<WonderSeason> season, int rank);
    PopupViewModel& CreateChooseAliasPopup();

    PopupViewModel& CreateBuildTownPopup(TownData& town);
    PopupViewModel& CreateBuyTownBuildingMaterialPopup(TownData& town);
    PopupViewModel& CreateReduceBuildTimePopup(TownData& town);

    PopupViewModel& CreateUnlockDistributeWorkersPopup(Action submit, double diamondCosts);
    PopupViewModel& CreateUnlockMultiBuildPopup(Action submit, double diamondCosts);
    PopupViewModel& CreateDistributeWorkersPopup(ManagerUseData& uses, ManagerPlan& plan, Action submit);
    PopupViewModel& CreateMultiBuildPopup(ManagerUseData& uses, Action submit, ManagerPlan& plan);
    PopupViewModel& CreateUseWorkerManagerPopup(ManagerUseData& uses, Action submit);
    PopupViewModel& CreateWorkerManagerAlreadyInUsePopup(WorkerManagerData& manager);
    PopupViewModel& CreateRetrieveAllWorkersOfTownPopup(ManagerUseData& uses, Action submit, double diamondCosts,
                                                        double workersToRetrain);
    PopupViewModel& CreateVIPLevelsPopup();
    PopupViewModel& CreateVideoAdBonusPopup();

    PopupViewModel& CreateTimeWarpPopup(TimeWarpUse use);
    PopupViewModel& CreateAfterTimeWarpPopup(TimeWarpGain gain);
    PopupViewModel& CreateUseEventfulDaysPopup(EventfulDaysUse use);
    PopupViewModel& CreateActionEventPopup(std::shared_ptr<ActionEvent> event);
    PopupViewModel& CreateFinishBlueprintAssemblyPopup(BluePrint& bluePrint, std::function<void(BluePrint&)> finish);

    PopupViewModel& CreateDailyBonusCardPopup(std::shared_ptr<DailyBonusCardData> card);
    PopupViewModel& CreateBuyDailyBonusRewardPopup(std::shared_ptr<DailyBonusCardData> card, int index);

    PopupViewModel& CreateKingdomLevelDescriptionPopup();
    PopupViewModel& CreateKingdomViewLockedPopup();
    PopupViewModel& CreateNotEnoughBuildingMaterialPopup();
    PopupViewModel& CreateNotEnoughWorkersForRetrainingPopup();
    PopupViewModel& CreateIncreaseVIPLevelForMoreUsesPopup();
    PopupViewModel& CreateDistributeWorkersBeforeTimeWarpPopup();
    PopupViewModel& CreateNotEnoughWorkersForDistributionPopup();
    PopupViewModel& CreateNotEnoughMoneyForMultiBuildPopup();
    PopupViewModel& CreateUseInTownHallPopup();
    PopupViewModel& CreateChooseAliasPopupChat();
    PopupViewModel& CreateDragonIslandTeaserPopup();
    PopupViewModel& CreateIslandSettingTeaserPopup();
    PopupViewModel& CreateNoManagerInBossTownPopup(BossTownType type);
    PopupViewModel& CreateCredentialsWrongPopup();
    PopupViewModel& CreateAccountPopup(AccountQuestion question);

    /// The names are keys of texts.
    PopupViewModel& CreateBuildProducerFirstPopup(const QStringList& precursorNames);
    PopupViewModel& CreateBuildTownsFirstPopup(const QStringList& precursorNames);

private:
    template<class... Data>
    PopupViewModel& make(const char* look, Data&&... data) {
        return create<PopupViewModel>(_container, look, nullptr, std::forward<Data>(data)...);
    }

    Container& _container;
};

}
