#include "rewards/retrain/RetrainInstaller.h"

#include "engine/container/Container.h"
#include "rewards/retrain/RetrainWorkers.h"

namespace Quillmere {

void installRetraining(Container& game) { game.single<RetrainWorkers>(); }

}
