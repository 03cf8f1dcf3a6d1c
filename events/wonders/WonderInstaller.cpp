/*
 * Registers the wonder's four classes as singles in the container, and has the repository called
 * through Tick and the view model set up through Initialize.
 */
#include "events/wonders/WonderInstaller.h"

#include "engine/container/Container.h"
#include "events/wonders/model/DonationProtocol.h"
#include "events/wonders/model/WonderRepository.h"
#include "events/wonders/model/WonderService.h"
#include "events/wonders/model/WonderViewModel.h"

namespace Quillmere {

void installWonders(Container& game) {
    game.single<DonationProtocol>();
    game.single<WonderService>();
    game.single<WonderRepository>().tick(&WonderRepository::Tick);
    game.single<WonderViewModel>().initialise(&WonderViewModel::Initialize);
}

}
