#pragma once

#include "ui/scenes/SceneLoadingOperation.h"

namespace Quillmere {

class KingdomDataRepository;
class LoadedScenesData;
class LoadingSceneData;
class MessagingService;
class SceneLoadingService;

/// Opens the map of the kingdom.
class KingdomNavigationHandler {
public:
    KingdomNavigationHandler(SceneLoadingService& scenes, const LoadingSceneData& loading,
                             KingdomDataRepository& kingdom, const MessagingService& messager);

    /// Nothing happens while another view is still coming.
    void NavigateToKingdom();
    /// The scenes of the map. From now on the player counts as having left the town.
    SceneLoadingOperations GetNavigateToKingdomOperations();

private:
    SceneLoadingService& _scenes;
    const LoadingSceneData& _loading;
    LoadedScenesData& _place;
    const MessagingService& _messager;
};

}
