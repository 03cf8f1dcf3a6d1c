#include "ui/scenes/SceneInstaller.h"

#include "engine/container/Container.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/scenes/LoadingSceneData.h"
#include "ui/scenes/SceneLoadingService.h"

namespace Quillmere {

void installScenes(Container& game) {
    game.single<LoadingSceneData>();
    game.function<LoadedScenesData>([](Container& container) -> LoadedScenesData& {
        return *container.get<KingdomDataRepository>().Data().LoadedScenesData;
    });
    game.single<SceneLoadingService>();
}

}
