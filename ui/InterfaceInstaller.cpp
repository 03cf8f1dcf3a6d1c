/*
 * Registers in the container the services that screens share, each as a single instance of its
 * type. Two of them also take part in the frame: key input is polled in the tick, and sound is
 * handled in the late tick.
 */
#include "ui/InterfaceInstaller.h"

#include "engine/container/Container.h"
#include "ui/back/BackActionService.h"
#include "ui/back/KeyInputHandler.h"
#include "ui/flights/Flights.h"
#include "ui/notifications/NotificationsData.h"
#include "ui/popups/ApplicationService.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/sound/SoundService.h"
#include "ui/views/NavigationService.h"
#include "ui/views/ViewService.h"

namespace Quillmere {

void installInterface(Container& game) {
    game.single<KeyInputHandler>().tick(&KeyInputHandler::Tick);
    // BackActionService keeps a reference to these settings instead of a copy, so the value must
    // live at least as long as the service.
    game.value(BackActionService::Settings{.BackActionKeyCodes = {Qt::Key_Escape, Qt::Key_Back}});
    game.single<BackActionService>();
    game.single<PopupCreationService>();
    game.single<ApplicationService>().eager();
    game.single<NotificationsData>();
    game.single<ViewService>();
    game.single<NavigationService>();
    game.single<SoundService>().lateTick(&SoundService::LateTick);
    game.single<UIActionsRepository>();
    game.single<UIParticleAnimationsDataRepository>();
    game.single<UIParticleAnimationDataCreationService>();
    game.single<Flights>();
}

}
