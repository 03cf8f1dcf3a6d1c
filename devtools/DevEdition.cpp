#include "devtools/DevEdition.h"

#include "core/cheats/CheatSettings.h"
#include "devtools/cheats/Cheats.h"
#include "devtools/panels/TestAccounts.h"
#include "devtools/promotion/PromotionSamples.h"
#include "devtools/standins/SignInStandIns.h"
#include "engine/events/Guard.h"
#include "engine/scene/Scenes.h"
#include "online/account/BackendUser.h"
#include "server/ServerInUse.h"

namespace Quillmere {

namespace {

/// Lays the developer's tools over the game.
struct DevOverlay {
    DevOverlay(Container& game, Scenes& scenes) : game(game), scenes(scenes) {}
    void Initialize() {
        // The pages are placed in an object that the scene "Base" offers, so this scene must exist
        // before Initialize runs.
        auto* place = scenes.find("Base")->object().property("editionPlace").value<QObject*>();
        create<QObject>(game, "DevPages.qml", place);
    }

    Container& game;
    Scenes& scenes;
};

}

void DevEdition::installProcess(Container& process) const {
    process.value(CheatSettings{.CheatsEnabled = true});
    installSignInStandIns(process);
    // TrialApps takes the place of the registered WhatsUpPlugin, so code that asks for the plugin
    // gets it.
    process.without<WhatsUpPlugin>().single<TrialApps>().as<WhatsUpPlugin>();
}

void DevEdition::installBase(Container& game) const {
    installCheats(game);
    installStandInScreens(game);
    installPromotionSamples(game);
    guarded([&] { game.get<ServerInUse>().nameOperator(game.get<BackendUser>().UserId); });
    game.single<TestAccounts>();
    game.single<DevOverlay>().initialise(&DevOverlay::Initialize);
}

}
