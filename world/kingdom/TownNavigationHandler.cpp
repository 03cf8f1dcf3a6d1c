#include "world/kingdom/TownNavigationHandler.h"

#include "core/kinds/GeneralSceneName.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/templates/TemplateRepositories.h"
#include "engine/container/Container.h"
#include "engine/data/EnumNames.h"
#include "engine/device/DevDebug.h"
#include "state/kingdom/LoadedScenesData.h"
#include "state/kingdom/RegionData.h"
#include "state/towns/TownData.h"
#include "ui/scenes/LoadingSceneData.h"
#include "ui/scenes/SceneLoadingService.h"

namespace Quillmere {

void TownNavigationHandler::NavigateToTown(TownData& town) {
    if (!_loading.ChangingScene) _scenes.ChangeScenes(GetNavigateToTownOperations(town));
}

void TownNavigationHandler::NavigateToLastTown() {
    if (_loaded.LastTownData)
        NavigateToTown(*_loaded.LastTownData);
    else
        DevDebug::LogError("There is no last town to navigate to");
}

SceneLoadingOperations TownNavigationHandler::GetNavigateToTownOperations(TownData& town) {
    const TownTemplate* townTemplate = _templates.GetTemplateOfLocation(town.LocationID);
    if (!townTemplate) throw std::runtime_error(("There is no template of the town " + town.LocationID).toStdString());
    const SceneLoadingOperations operations = {
        {.sceneName = enumName(GeneralSceneName::TownView),
         .contextAction = [&town](Container& view) { view.instance(town); }},
        {.sceneName = enumName(townTemplate->LayoutTemplate.Type)},
    };

    _loaded.LastRegion = town.DataParent;
    _loaded.LastRegionLocationID = town.DataParent->RegionID;
    _loaded.LastTownData = &town;
    _loaded.LastTownLocationID = town.LocationID;
    _loaded.CurrentTown = &town;
    _loaded.CurrentTownLocationID = town.LocationID;
    _loaded.CurrentRegion = town.DataParent;
    _loaded.CurrentRegionLocationID = town.DataParent->RegionID;

    _messages.Broadcast(TownEvents::TownLoading, town);
    _messages.Broadcast(GeneralEvents::KingdomUnLoaded);
    return operations;
}

}
