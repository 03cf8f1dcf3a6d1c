#pragma once

#include <QString>

#include <functional>
#include <vector>

namespace Quillmere {

class Container;

struct SceneLoadingOperation {
    QString sceneName;
    bool isBaseScene = false; ///< stays when later changes unload the others
    /// Binds additional services in the scene's container, before they are injected.
    std::function<void(Container&)> contextAction = {};
};

using SceneLoadingOperations = std::vector<SceneLoadingOperation>;

}
