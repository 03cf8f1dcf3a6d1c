#pragma once

#include "core/observable/Observable.h"
#include "engine/scene/Scenes.h"
#include "ui/scenes/SceneLoadingOperation.h"

namespace Quillmere {

/// The state of loading scenes, which the loading screen observes.
class LoadingSceneData : public ObservableObject {
public:
    struct ObservableOptions {
        static inline const QString LoadingProgress = "LoadingProgress";
        static inline const QString AdditionalSceneLoading = "AdditionalSceneLoading";
        static inline const QString ChangingScene = "ChangingScene";
    };

    Observable<float> LoadingProgress{this, ObservableOptions::LoadingProgress}; ///< 0..1
    Observable<bool> AdditionalSceneLoading{this, ObservableOptions::AdditionalSceneLoading};
    Observable<bool> ChangingScene{this, ObservableOptions::ChangingScene};

    std::vector<Scenes::Change> HandledLoadingOperations; ///< the operations that have begun
    Quillmere::SceneLoadingOperations SceneLoadingOperations;

    /// The progress of the running request from 0 to 1. Unchanged until its first load has begun.
    float progress() const;
};

}
