/*
 * Swaps three services of the process for test versions, and shows popups where two of them ask
 * for a screen. The platform and the network raise signals, StandInScreens answers them with a
 * StandInPopup, and the chosen profile returns through finishSignIn(). The process and the game
 * have separate containers, hence the two install functions.
 */
#include "devtools/standins/SignInStandIns.h"

#include "devtools/standins/StandInPopup.h"
#include "devtools/standins/TestAttribution.h"
#include "devtools/standins/TestPlatform.h"
#include "devtools/standins/TestSocialNetwork.h"
#include "engine/scene/Stage.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

namespace {

struct StandInScreens : Listener {
    StandInScreens(Container& game, TestPlatform& platform, TestSocialNetwork& network) {
        const auto show = [&game](StandInPopup::ConstructionData screen) {
            auto& popup = create<StandInPopup>(game, "StandInPopupLook.qml", nullptr, std::move(screen));
            game.get<PopupHandler>().RequestDisplayPopup(popup);
        };
        platform.OnShowAchievements.add(*this, [show, &platform](const QStringList& lines) {
            show({platform.name(), lines.join('\n')});
        });
        network.OnShowSignIn.add(*this, [show, &network](const QStringList& profiles) {
            // "Cancel" reaches finishSignIn() like a profile's name, while closing the popup sends
            // an empty text.
            show({network.name(), "Who signs in?", profiles + QStringList{"Cancel"},
                  [&network](const QString& choice) { network.finishSignIn(choice); }});
        });
    }
};

}

void installSignInStandIns(Container& process) {
    process.without<GameServices>().single<TestPlatform>().as<GameServices>();
    process.without<SocialNetwork>().single<TestSocialNetwork>().as<SocialNetwork>();
    process.without<AttributionService>().single<TestAttribution>().as<AttributionService>();
}

// Eager because the object works by listening alone.
void installStandInScreens(Container& game) { game.single<StandInScreens>().eager(); }

}
