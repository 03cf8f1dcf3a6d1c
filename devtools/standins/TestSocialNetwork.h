#pragma once

#include "engine/events/Event.h"
#include "engine/platform/SocialNetwork.h"

#include <optional>

namespace Quillmere {

class Preferences;
class ServerInUse;

/// Stands in for a social network with two profiles, whose pictures the developer's server delivers.
/// Sharing copies the text to the clipboard.
class TestSocialNetwork : public SocialNetwork {
public:
    TestSocialNetwork(Preferences& preferences, const ServerInUse& server)
        : _preferences(preferences), _server(server) {}

    /// The sign-in screen is to be shown with these names. It answers with `finishSignIn`.
    Event<const QStringList&> OnShowSignIn;
    /// Signs in with the profile of this name, or cancels if there is none.
    void finishSignIn(const QString& profileName);

    bool isAvailable() const override { return true; }
    QString name() const override { return "Test network"; }
    bool isSignedIn() const override;
    void signIn(const QStringList& permissions, Delegate<> done) override;
    void signOut() override { finishSignIn({}); }
    QStringList grantedPermissions() const override;
    QString accessToken() const override { return "test-access-token"; }
    void query(const QString& path, Delegate<const QString&, const QVariantMap&> answer) override;
    void share(const QString& subject, const QString& text) override;

private:
    Preferences& _preferences;
    const ServerInUse& _server;
    std::optional<Delegate<>> _signInDone;
};

}
