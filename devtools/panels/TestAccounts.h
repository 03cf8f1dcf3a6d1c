#pragma once

#include "devtools/pages/Tester.h"
#include "engine/storage/Folder.h"

namespace Quillmere {

/// An account beside the one that is played, with a backend layer and a folder of its own: what the developer's pages
/// overwrite or delete is never the game.
class TestAccount {
public:
    TestAccount(Container& game, const QString& name);

    /// Makes the account when there is none yet. On the game's own server it is an operator.
    Routine signIn();
    /// Goes on with a new account.
    Routine create();

    QString id();
    template<class Service>
    Service& get() {
        return _services.get<Service>();
    }
    template<class Service>
    std::unique_ptr<Service> make() {
        return _services.make<Service>();
    }

private:
    Container _services;
    bool _isSignedIn = false;
};

struct TestAccounts {
    explicit TestAccounts(Container& game) : tester(game, "tester"), opponent(game, "opponent") {}

    TestAccount tester, opponent;
};

/// Its buttons act as the test account.
class BackendTester : public Tester {
protected:
    explicit BackendTester(TestAccounts& accounts) : account(accounts.tester) {}

    Routine prepare() override { return account.signIn(); }

    TestAccount& account;
};

}
