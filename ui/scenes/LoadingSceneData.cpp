#include "ui/scenes/LoadingSceneData.h"

namespace Quillmere {

float LoadingSceneData::progress() const {
    if (HandledLoadingOperations.empty()) return LoadingProgress;
    float sum = 0;
    for (const Scenes::Change& load : HandledLoadingOperations)
        sum += load->done ? 1 : float(load->progress);
    return sum / float(SceneLoadingOperations.size());
}

}
