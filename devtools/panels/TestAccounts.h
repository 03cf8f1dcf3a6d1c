#pragma once

#include "devtools/pages/Tester.h"
#include "engine/storage/Folder.h"

namespace Quillmere {

/// A separate account with its own backend services and folder, so that the developer's pages never overwrite or delete
/// the played game.
class TestAccount {
public:
    TestAccount(Container& game, const QString& name);

    /// Logs in, and creates the account if there is none. On the game's own server it becomes an operator.
    Routine signIn();
    /// Replaces the account by a new one.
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

/// The base of testers whose buttons use the test account.
class BackendTester : public Tester {
protected:
    explicit BackendTester(TestAccounts& accounts) : account(accounts.tester) {}

    Routine prepare() override { return account.signIn(); }

    TestAccount& account;
};

}
