#include "production/views/ProducerViewInstaller.h"

#include "engine/container/Container.h"
#include "production/views/ObjectSelectionService.h"

namespace Quillmere {

void installProducerViews(Container& game) { game.single<ObjectSelectionService>(); }

}
