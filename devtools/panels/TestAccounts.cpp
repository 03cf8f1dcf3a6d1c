#include "devtools/panels/TestAccounts.h"

#include "core/configuration/Config.h"
#include "engine/storage/Preferences.h"
#include "online/BackendInstaller.h"
#include "online/account/AuthenticationService.h"
#include "online/account/BackendUser.h"
#include "online/backend/RequestHandler.h"
#include "server/ServerInUse.h"
#include "state/ConfigService.h"

namespace Quillmere {

TestAccount::TestAccount(Container& game, const QString& name) : _services(&game) {
    _services.value(DataFolder(game.get<DataFolder>().path("test-accounts/" + name)));
    _services.single<Vault>();
    _services.single<ProtectedPreferences>();
    installBackend(_services);
    const ServerConfig& server = *game.get<ConfigService>().Config().backendConfig.stagingConfig;
    get<RequestHandler>().InitializeServer(server.serverUrl, server.serverPort);
}

Routine TestAccount::signIn() {
    if (_isSignedIn) co_return;
    AuthenticationService& authentication = get<AuthenticationService>();
    LoginOutcome outcome = LoginOutcome::Refused;
    if (authentication.TryAuthenticate()) outcome = co_await authentication.IsCurrentUserValid();
    if (outcome == LoginOutcome::Failed) throw RequestError("The test account cannot log in.");
    if (outcome == LoginOutcome::Refused) co_await create();
    _isSignedIn = true;
}

Routine TestAccount::create() {
    const bool isCreated = co_await get<AuthenticationService>().CreateNewAccount();
    if (!isCreated) throw RequestError("A test account cannot be made.");
    get<ServerInUse>().nameOperator(id());
}

QString TestAccount::id() { return get<BackendUser>().UserId; }

}
