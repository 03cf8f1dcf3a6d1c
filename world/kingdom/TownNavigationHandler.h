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

    /// Nothing happens while another view is still coming: the player taps twice.
    void NavigateToTown(TownData& town);
    void NavigateToLastTown();

    /// The scenes of the town's view. The player counts as being there from now on.
    SceneLoadingOperations GetNavigateToTownOperations(TownData& town);

private:
    const TownTemplateRepository& _templates;
    LoadedScenesData& _loaded;
    SceneLoadingService& _scenes;
    const LoadingSceneData& _loading;
    MessagingService& _messages;
};

}
