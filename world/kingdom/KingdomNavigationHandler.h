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

    /// Opens the map. Ignored while another view is being loaded.
    void NavigateToKingdom();

    /// The operations that load the scenes of the map. From this call on the map counts as the open view.
    SceneLoadingOperations GetNavigateToKingdomOperations();

private:
    LoadedScenesData& _loaded;
    SceneLoadingService& _scenes;
    const LoadingSceneData& _loading;
    MessagingService& _messages;
    DataSaveHandler& _saving;
};

}
