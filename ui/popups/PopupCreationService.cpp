#include "ui/popups/PopupCreationService.h"

#include "engine/data/EnumNames.h"
#include "ui/popups/AdvisorPopupViewModel.h"
#include "ui/popups/TranslatedListPopupViewModel.h"

#include <stdexcept>

namespace Quillmere {

namespace {

constexpr auto advisor = "AdvisorPopupLook.qml";
using Advisor = AdvisorPopupViewModel::ConstructionData;
using Advice = AdvisorPopupViewModel::ConstructionOption;

constexpr auto list = "TranslatedListPopupLook.qml";
using List = TranslatedListPopupViewModel::ConstructionData;
using TranslatedList = TranslatedListPopupViewModel::ConstructionOption;

}

PopupViewModel& PopupCreationService::CreateKingdomLevelDescriptionPopup() {
    return make(advisor, Advisor{Advice::KingdomLevelDescription});
}

PopupViewModel& PopupCreationService::CreateKingdomViewLockedPopup() {
    return make(advisor, Advisor{Advice::KingdomViewLocked});
}

PopupViewModel& PopupCreationService::CreateNotEnoughBuildingMaterialPopup() {
    return make(advisor, Advisor{Advice::NotEnoughBuldingMaterial});
}

PopupViewModel& PopupCreationService::CreateNotEnoughWorkersForRetrainingPopup() {
    return make(advisor, Advisor{Advice::NotEnoughWorkersForRetraining});
}

PopupViewModel& PopupCreationService::CreateIncreaseVIPLevelForMoreUsesPopup() {
    return make(advisor, Advisor{Advice::IncreaseVIPLevelForMoreUses});
}

PopupViewModel& PopupCreationService::CreateDistributeWorkersBeforeTimeWarpPopup() {
    return make(advisor, Advisor{Advice::NotEnoughProductionForTimeWarp});
}

PopupViewModel& PopupCreationService::CreateNotEnoughWorkersForDistributionPopup() {
    return make(advisor, Advisor{Advice::NotEnoughWorkersForDistribution});
}

PopupViewModel& PopupCreationService::CreateNotEnoughMoneyForMultiBuildPopup() {
    return make(advisor, Advisor{Advice::NotEnoughMoneyForMultiBuild});
}

PopupViewModel& PopupCreationService::CreateUseInTownHallPopup() {
    return make(advisor, Advisor{Advice::UseInTownHall});
}

PopupViewModel& PopupCreationService::CreateDragonIslandTeaserPopup() {
    return make(advisor, Advisor{Advice::DragonIslandTeaser});
}

PopupViewModel& PopupCreationService::CreateIslandSettingTeaserPopup() {
    return make(advisor, Advisor{Advice::IslandSettingTeaser});
}

PopupViewModel& PopupCreationService::CreateCredentialsWrongPopup() {
    return make(advisor, Advisor{Advice::CredentialsWrong});
}

PopupViewModel& PopupCreationService::CreateBuildProducerFirstPopup(const QStringList& precursorNames) {
    return make(list, List{TranslatedList::BuildProducerFirst, precursorNames});
}

PopupViewModel& PopupCreationService::CreateBuildTownsFirstPopup(const QStringList& precursorNames) {
    return make(list, List{TranslatedList::BuildTownsFirst, precursorNames});
}

PopupViewModel& PopupCreationService::CreateNoManagerInBossTownPopup(BossTownType type) {
    switch (type) {
    case BossTownType::GrasSettingBoss:
        return make(advisor, Advisor{Advice::NoManagerInDragonBossTown});
    case BossTownType::TropicsSettingBoss:
        return make(advisor, Advisor{Advice::NoManagerInTropicalSettingBossTown});
    default:
        break;
    }
    throw std::invalid_argument("There is no case defined for BossTownType: " + enumName(type).toStdString());
}

}
