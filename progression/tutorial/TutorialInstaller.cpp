/*
 * Registers the tutorial in the game's container: the filled tables of part and action kinds as
 * values, then the services, with TutorialScripts finishing its work on disposal.
 */
#include "progression/tutorial/TutorialInstaller.h"

#include "progression/tutorial/TutorialFactory.h"
#include "progression/tutorial/TutorialNews.h"

namespace Quillmere {

void installTutorial(Container& game) {
    TutorialPartKinds parts;
    addBlockingParts(parts);
    game.value(std::move(parts));
    TutorialActionKinds actions;
    addTutorialActions(actions);
    game.value(std::move(actions));
    game.single<TutorialScripts>().dispose(&TutorialScripts::finish);
    game.single<TutorialFactory>();
    game.single<TutorialService>();
    // Eager, because it starts to observe the tutorial only in its constructor.
    game.single<TutorialNews>().eager();
}

}
