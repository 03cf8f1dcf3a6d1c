#include "world/kingdom/KingdomNavigationHandler.h"

#include "core/kinds/GeneralSceneName.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/data/EnumNames.h"
#include "state/kingdom/LoadedScenesData.h"
#include "state/saving/DataSaveHandler.h"
#include "state/towns/TownData.h"
#include "ui/scenes/LoadingSceneData.h"
#include "ui/scenes/SceneLoadingService.h"

namespace Quillmere {

void KingdomNavigationHandler::NavigateToKingdom() {
    if (_loading.ChangingScene) return;
    _saving.Save();
    _scenes.ChangeScenes(GetNavigateToKingdomOperations());
}

SceneLoadingOperations KingdomNavigationHandler::GetNavigateToKingdomOperations() {
    _messages.Broadcast(GeneralEvents::KingdomLoaded);
    if (TownData* town = _loaded.CurrentTown) {
        _messages.Broadcast(TownEvents::TownUnloading, *town);
        _loaded.CurrentTown = nullptr;
        _loaded.CurrentTownLocationID.clear();
    }
    return SceneLoadingService::CreateLoadingOperations(
        {enumName(GeneralSceneName::RegionView), enumName(GeneralSceneName::MainRegion)});
}

}
