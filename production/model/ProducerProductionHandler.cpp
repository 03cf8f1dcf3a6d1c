#include "production/model/ProducerProductionHandler.h"

#include "engine/frame/Frames.h"
#include "production/model/ProducerService.h"
#include "state/towns/ProducerData.h"
#include "state/towns/TownData.h"

namespace Quillmere {

void ProducerProductionHandler::Tick() {
    for (const auto& [type, producer] : _town.Producers)
        _producers.HandleProducerProduction(*producer, _frames.time().seconds);
}

}
