#pragma once

#include "ui/scenes/SceneLoadingOperation.h"

namespace Quillmere {

class DataSaveHandler;
class LoadedScenesData;
class MessagingService;
class SceneLoadingService;

/// Opens the map of the kingdom.
class KingdomNavigationHandler {
public:
    KingdomNavigationHandler(LoadedScenesData& loaded, SceneLoadingService& scenes, MessagingService& messages,
                             DataSaveHandler& saving)
        : _loaded(loaded), _scenes(scenes), _messages(messages), _saving(saving) {}

    void NavigateToKingdom();

    /// The scenes of the map. The player counts as being there from now on.
    SceneLoadingOperations GetNavigateToKingdomOperations();

private:
    LoadedScenesData& _loaded;
    SceneLoadingService& _scenes;
    MessagingService& _messages;
    DataSaveHandler& _saving;
};

}
