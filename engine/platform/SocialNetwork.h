#pragma once

#include "engine/events/Delegate.h"

#include <QStringList>
#include <QVariantMap>

namespace Quillmere {

/// The library of a social network. This base class stands for a missing network: no sign-in succeeds, and nothing is
/// shared. Every request is answered once, unless its listener has ended.
class SocialNetwork {
public:
    virtual ~SocialNetwork() = default;

    virtual bool isAvailable() const { return false; }
    /// The network's name on buttons.
    virtual QString name() const { return {}; }
    /// Starts the library if it has not started yet, and tells the network that the game is in use.
    virtual void activate() {}

    /// A sign-in is kept from run to run.
    virtual bool isSignedIn() const { return false; }
    /// Shows the network's sign-in screen. Afterwards `isSignedIn` tells success from cancelling.
    virtual void signIn(const QStringList& /*permissions*/, Delegate<> done) { done(); }
    virtual void signOut() {}
    /// The permissions that the player has granted at the sign-in.
    virtual QStringList grantedPermissions() const { return {}; }
    /// A credential, and never logged.
    virtual QString accessToken() const { return {}; }
    /// Answers an error text, which is empty on success, and the fields that the path asks for.
    virtual void query(const QString& /*path*/, Delegate<const QString&, const QVariantMap&> answer) {
        answer("There is no social network.", {});
    }

    /// Lets the player pass a plain text on.
    virtual void share(const QString& /*subject*/, const QString& /*text*/) {}
};

}
