#include "ui/web/WebInstaller.h"

#include "ui/web/WebLinks.h"
#include "ui/web/WebView.h"

namespace Quillmere {

void installWeb(Container& game, const QString& gameServerUrl) {
    game.value(WebLinks::Settings{gameServerUrl});
    game.single<WebLinks>();
    game.single<WebView>();
}

}
