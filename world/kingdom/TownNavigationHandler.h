#pragma once

#include "ui/scenes/SceneLoadingOperation.h"

namespace Quillmere {

class LoadedScenesData;
class LoadingSceneData;
class MessagingService;
class SceneLoadingService;
class TownData;
class TownTemplateRepository;

/// Opens towns.
class TownNavigationHandler {
public:
    TownNavigationHandler(const TownTemplateRepository& templates, LoadedScenesData& loaded,
                          SceneLoadingService& scenes, const LoadingSceneData& loading, MessagingService& messages)
        : _templates(templates), _loaded(loaded), _scenes(scenes), _loading(loading), _messages(messages) {}

    /// Opens a town. Ignored while another view is being loaded, for players often tap twice.
    void NavigateToTown(TownData& town);
    void NavigateToLastTown();

    /// The operations that load the scenes of the town's view. From this call on the town counts as open.
    SceneLoadingOperations GetNavigateToTownOperations(TownData& town);

private:
    const TownTemplateRepository& _templates;
    LoadedScenesData& _loaded;
    SceneLoadingService& _scenes;
    const LoadingSceneData& _loading;
    MessagingService& _messages;
};

}
