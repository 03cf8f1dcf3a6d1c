#pragma once

#include "core/observable/Observable.h"
#include "engine/scene/Scenes.h"
#include "ui/scenes/SceneLoadingOperation.h"

namespace Quillmere {

/// What the loading screen follows while scenes come and go.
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

    std::vector<Scenes::Change> HandledLoadingOperations; ///< begun so far
    Quillmere::SceneLoadingOperations SceneLoadingOperations;

    /// The share of the running request that is done; what it was while no load has begun.
    float progress() const;
};

}
