#include "app/base/BaseHandler.h"

#include "core/kinds/GeneralSceneName.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/data/EnumNames.h"
#include "engine/scene/Stage.h"
#include "progression/tutorial/TutorialService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/back/BackActionService.h"
#include "ui/back/KeyInputHandler.h"
#include "ui/scenes/SceneLoadingService.h"
#include "world/kingdom/KingdomCreationService.h"
#include "world/kingdom/KingdomDataService.h"
#include "world/kingdom/KingdomNavigationHandler.h"
#include "world/kingdom/TownNavigationHandler.h"

namespace Quillmere {

void BaseHandler::Construct(KingdomDataRepository& kingdom, KingdomCreationService& creation,
                            KingdomDataService& kingdomService, SceneLoadingService& scenes,
                            TownNavigationHandler& towns, KingdomNavigationHandler& map, TutorialService& tutorials,
                            MessagingService& messages, KeyInputHandler& keys, BackActionService& backActions) {
    _kingdom = &kingdom.Data();
    _kingdomService = &kingdomService;
    _scenes = &scenes;
    _towns = &towns;
    _map = &map;
    _messages = &messages;
    // The world is built here, before the other components of this scene need it.
    creation.CreateKingdom();
    tutorials.InitTutorials();
    keys.OnKeyUp.add(*this, [this, &backActions](int key) {
        if (!_covered) backActions.CheckBackActionOnKeyUp(key);
    });
}

void BaseHandler::started() {
    stage().setOverlay(_popupPlace);
    _kingdomService->CalculateKingdomLevel();
    resolveNavigation();
    SceneLoadingOperations scenes = firstView();
    for (const int scene : _baseScenes)
        scenes.push_back({.sceneName = enumName(GeneralSceneName(scene)), .isBaseScene = true});
    _scenes->ChangeScenes(std::move(scenes));
    _messages->Broadcast(GeneralEvents::GameStarted);
}

/// Finds the records of the last open town and region, of which only the ids are saved.
void BaseHandler::resolveNavigation() const {
    const auto townOf = [](RegionData* region, const QString& id) {
        return region && !id.isEmpty() ? region->GetTownDataOfLocation(id) : nullptr;
    };
    LoadedScenesData& loaded = *_kingdom->LoadedScenesData;
    loaded.LastRegion = _kingdom->GetRegionDataOfType(loaded.LastRegionLocationID);
    if (!loaded.LastTownData) loaded.LastTownData = townOf(loaded.LastRegion, loaded.LastTownLocationID);
    loaded.CurrentRegion = _kingdom->GetRegionDataOfType(loaded.CurrentRegionLocationID);
    if (!loaded.CurrentTown) loaded.CurrentTown = townOf(loaded.CurrentRegion, loaded.CurrentTownLocationID);
}

SceneLoadingOperations BaseHandler::firstView() const {
    TownData* town = _kingdom->LoadedScenesData->CurrentTown;
    if (!_kingdomService->WasInTown())
        if (const RegionData* region = _kingdom->GetRegionDataOfType(startRegion))
            town = region->GetTownDataOfLocation(startTown);
    return town ? _towns->GetNavigateToTownOperations(*town) : _map->GetNavigateToKingdomOperations();
}

}
