/*
 * Registers the service for producer purchases in the game's container as a single.
 */
#include "rewards/offers/OfferInstaller.h"

#include "engine/container/Container.h"
#include "rewards/offers/BuyProducerUpgradeService.h"

namespace Quillmere {

void installOffers(Container& game) { game.single<BuyProducerUpgradeService>(); }

}
