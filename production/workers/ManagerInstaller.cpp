/*
 * Registers the services behind both managers and the settings of one of them in the container,
 * and connects the bonus checker's Initialize and Tick to the container's initialise and tick
 * steps.
 */
#include "production/workers/ManagerInstaller.h"

#include "engine/container/Container.h"
#include "production/workers/DistributeWorkersService.h"
#include "production/workers/MaximizeEfficiencyService.h"
#include "production/workers/WorkerManagerService.h"

namespace Quillmere {

void installManagers(Container& game) {
    game.single<DistributeWorkersService>();
    game.single<MaximizeEfficiencyService>();
    game.single<WorkerManagerService::Settings>();
    game.single<WorkerManagerService>();
    game.single<WorkerManagerBonusChecker>()
        .initialise(&WorkerManagerBonusChecker::Initialize)
        .tick(&WorkerManagerBonusChecker::Tick);
}

}
