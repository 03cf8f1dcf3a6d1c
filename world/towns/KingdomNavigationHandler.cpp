#include "world/towns/KingdomNavigationHandler.h"

#include "core/kinds/GeneralSceneName.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/data/EnumNames.h"
#include "state/KingdomDataRepository.h"
#include "ui/scenes/LoadingSceneData.h"
#include "ui/scenes/SceneLoadingService.h"

namespace Quillmere {

KingdomNavigationHandler::KingdomNavigationHandler(SceneLoadingService& scenes, const LoadingSceneData& loading,
                                                   KingdomDataRepository& kingdom, const MessagingService& messager)
    : _scenes(scenes), _loading(loading), _place(*kingdom.Data().LoadedScenesData), _messager(messager) {
    if (!_place.LastRegion) _place.LastRegion = kingdom.Data().GetRegionDataOfType(_place.LastRegionLocationID);
}

void KingdomNavigationHandler::NavigateToKingdom() {
    if (!_loading.ChangingScene) _scenes.ChangeScenes(GetNavigateToKingdomOperations());
}

SceneLoadingOperations KingdomNavigationHandler::GetNavigateToKingdomOperations() {
    _messager.Broadcast(GeneralEvents::KingdomLoaded);
    if (TownData* town = _place.CurrentTown) {
        _messager.Broadcast(TownEvents::TownUnloading, *town);
        _place.CurrentTown = nullptr;
        _place.CurrentTownLocationID.clear();
    }
    return {{enumName(GeneralSceneName::RegionView)}, {enumName(GeneralSceneName::MainRegion)}};
}

}
