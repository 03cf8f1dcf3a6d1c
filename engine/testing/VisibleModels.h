#pragma once

#include "engine/scene/SceneTree.h"

namespace Quillmere {

/// The number of models that are visible in the scene. Each costs a draw call.
inline int visibleModelsOf(QObject& scene) {
    int models = 0;
    forEachBelow(scene,
                 [&](QObject& object) { models += object.inherits("QQuick3DModel") && isShownBelow(&object, &scene); });
    return models;
}

}
