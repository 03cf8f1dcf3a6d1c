#pragma once

#include "ui/scenes/SceneLoadingOperation.h"

namespace Quillmere {

class DataSaveHandler;
class LoadedScenesData;
class LoadingSceneData;
class MessagingService;
class SceneLoadingService;

/// Opens the map of the kingdom.
class KingdomNavigationHandler {
public:
    KingdomNavigationHandler(LoadedScenesData& loaded, SceneLoadingService& scenes, const LoadingSceneData& loading,
                             MessagingService& messages, DataSaveHandler& saving)
        : _loaded(loaded), _scenes(scenes), _loading(loading), _messages(messages), _saving(saving) {}

    /// Nothing happens while another view is still coming.
    void NavigateToKingdom();

    /// The scenes of the map. The player counts as being there from now on.
    SceneLoadingOperations GetNavigateToKingdomOperations();

private:
    LoadedScenesData& _loaded;
    SceneLoadingService& _scenes;
    const LoadingSceneData& _loading;
    MessagingService& _messages;
    DataSaveHandler& _saving;
};

}
