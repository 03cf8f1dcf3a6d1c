/*
 * Registers the parts of the action events in the game's container and ties the handler to its
 * start and late tick.
 */
#include "progression/actionevents/ActionEventsInstaller.h"

#include "progression/actionevents/ActionEventsHandler.h"
#include "progression/actionevents/ActionEventsService.h"
#include "progression/actionevents/TownActionEventsFactory.h"

namespace Quillmere {

void installActionEvents(Container& game) {
    game.single<ActionEventsRepository>();
    game.single<TownActionEventsFactory>();
    // Requests for ActionEventBonuses reach this same instance.
    game.single<ActionEventsService>().as<ActionEventBonuses>();
    game.single<ActionEventsHandler>()
        .initialise(&ActionEventsHandler::Initialize)
        .lateTick(&ActionEventsHandler::LateTick);
}

}
