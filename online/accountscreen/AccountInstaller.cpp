/*
 * Registers the services of the account screen. The four that open popups by themselves are eager,
 * so they don't wait until something requests them.
 */
#include "online/accountscreen/AccountInstaller.h"

#include "online/accountscreen/AccountNotices.h"
#include "online/accountscreen/LoginService.h"

namespace Quillmere {

void installAccountScreen(Container& game) {
    game.single<LoginService>();
    game.single<AccountNotices>();
    game.single<DeviceMismatchService>().eager();
    game.single<RemoteSaveFailedService>().eager();
    game.single<AccountOfferService>().eager();
    game.single<DeprecatedFeatureChecker>().eager();
}

}
