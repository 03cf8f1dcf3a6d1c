/*
 * Names the repository types of a saved game in one compile-time list, so that code can go through
 * them by deducing the parameter pack. The position of an entry matters, and a new repository has
 * to be placed with its neighbours in mind.
 */
#pragma once

#include "state/features/BossTownDataRepository.h"
#include "state/features/DailyBonusData.h"
#include "state/features/GrantedTransactionsData.h"
#include "state/features/InventoryData.h"
#include "state/features/ManagerUseData.h"
#include "state/features/OpenDonationsData.h"
#include "state/features/RatingData.h"
#include "state/features/UnlockedData.h"
#include "state/features/WonderData.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/kingdom/PlayerAlias.h"

namespace Quillmere {

// Carries types only. It has no members and creates no repository, so naming a type here costs
// nothing at run time.
template<class... Repositories>
struct RepositoryList {};

/// All repositories of records, in the order in which they save.
using SavedRepositories = RepositoryList<
    KingdomDataRepository, InventoryDataRepository, RegionDatasRepository, ObjectSelectionDatasRepository,
    CameraSaveDatasRepository, TownDatasRepository, OfflineTimeDatasRepository, TownBuildDatasRepository,
    ProducerDatasRepository, TownLevelUpBonusDatasRepository, ManagerUseDatasRepository, BossTownDataRepository,
    RatingDataRepository, DailyBonusDataRepository, WorkerManagerDataRepository, WonderDataRepository,
    UnlockedDataRepository, PlayerAliasRepository, GrantedTransactionsRepository, OpenDonationsRepository>;

}
