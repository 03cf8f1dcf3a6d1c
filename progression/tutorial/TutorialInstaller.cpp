#include "progression/tutorial/TutorialInstaller.h"

#include "progression/tutorial/TutorialCamera.h"
#include "progression/tutorial/TutorialFactory.h"
#include "progression/tutorial/TutorialGifts.h"
#include "progression/tutorial/TutorialJobs.h"
#include "progression/tutorial/TutorialNews.h"

namespace Quillmere {

void installTutorial(Container& game) {
    TutorialPartKinds kinds;
    addBlockingParts(kinds);
    addScriptedParts(kinds);
    addGrantParts(kinds);
    game.value(std::move(kinds));
    game.single<TutorialJobs>().dispose(&TutorialJobs::finish);
    game.single<TutorialGifts>();
    game.single<TutorialCamera>();
    game.single<TutorialFactory>();
    game.single<TutorialService>();
    game.single<TutorialNews>().eager();
}

}
