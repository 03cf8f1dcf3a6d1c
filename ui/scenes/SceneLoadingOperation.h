#pragma once

#include <QString>

#include <functional>
#include <vector>

namespace Quillmere {

class Container;

struct SceneLoadingOperation {
    QString sceneName;
    bool isBaseScene = false; ///< stays when later changes unload the others
    /// Binds what the scene's objects need, before they get their services.
    std::function<void(Container&)> contextAction = {};
};

using SceneLoadingOperations = std::vector<SceneLoadingOperation>;

}
