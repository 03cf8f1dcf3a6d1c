#pragma once

#include "ui/scenes/SceneLoadingOperation.h"

namespace Quillmere {

class KingdomDataRepository;
class LoadingSceneData;
class MessagingService;
class SceneLoadingService;
class TownData;
class TownTemplateRepository;
class LoadedScenesData;

/// Opens towns, and remembers where the player is.
class TownNavigationHandler {
public:
    TownNavigationHandler(SceneLoadingService& scenes, const LoadingSceneData& loading,
                          const TownTemplateRepository& templates, KingdomDataRepository& kingdom,
                          const MessagingService& messager);

    /// Nothing happens while another view is still coming.
    void NavigateToTown(TownData& town);
    void NavigateToLastTown();
    /// The scenes of the town's view. From now on the player counts as being there.
    SceneLoadingOperations GetNavigateToTownOperations(TownData& town);

private:
    SceneLoadingService& _scenes;
    const LoadingSceneData& _loading;
    const TownTemplateRepository& _templates;
    LoadedScenesData& _place;
    const MessagingService& _messager;
};

}
