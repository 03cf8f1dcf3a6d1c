#include "world/towns/TownNavigationHandler.h"

#include "core/kinds/GeneralSceneName.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/templates/TemplateRepositories.h"
#include "engine/container/Container.h"
#include "engine/data/EnumNames.h"
#include "engine/device/DevDebug.h"
#include "state/KingdomDataRepository.h"
#include "ui/scenes/LoadingSceneData.h"
#include "ui/scenes/SceneLoadingService.h"

namespace Quillmere {

TownNavigationHandler::TownNavigationHandler(SceneLoadingService& scenes, const LoadingSceneData& loading,
                                             const TownTemplateRepository& templates, KingdomDataRepository& kingdom,
                                             const MessagingService& messager)
    : _scenes(scenes),
      _loading(loading),
      _templates(templates),
      _place(*kingdom.Data().LoadedScenesData),
      _messager(messager) {}

void TownNavigationHandler::NavigateToTown(TownData& town) {
    if (!_loading.ChangingScene) _scenes.ChangeScenes(GetNavigateToTownOperations(town));
}

void TownNavigationHandler::NavigateToLastTown() {
    if (!_place.LastTownData) return DevDebug::LogError("There is no last town to navigate to");
    NavigateToTown(*_place.LastTownData);
}

SceneLoadingOperations TownNavigationHandler::GetNavigateToTownOperations(TownData& town) {
    const TownContentSceneName content = _templates.GetTemplateOfLocation(town.LocationID)->LayoutTemplate.Type;
    _place.LastRegion = town.DataParent;
    _place.LastRegionLocationID = town.DataParent->RegionID;
    _place.LastTownData = &town;
    _place.LastTownLocationID = town.LocationID;
    _place.CurrentTown = &town;
    _place.CurrentTownLocationID = town.LocationID;
    _place.CurrentRegion = town.DataParent;
    _place.CurrentRegionLocationID = town.DataParent->RegionID;
    _messager.Broadcast(TownEvents::TownLoading, town);
    _messager.Broadcast(GeneralEvents::KingdomUnLoaded);
    return {{enumName(GeneralSceneName::TownView), false, [&town](Container& view) { view.instance(town); }},
            {enumName(content)}};
}

}
