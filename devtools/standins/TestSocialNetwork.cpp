/*
 * Keeps the profile's name and the granted permissions in the preferences, so that a sign-in
 * outlives this object. Signed in means that the stored name is in the table of portraits. A
 * sign-in takes two steps: signIn keeps the delegate and raises the event, then finishSignIn
 * stores the name and calls the delegate.
 */
#include "devtools/standins/TestSocialNetwork.h"

#include "engine/storage/Preferences.h"
#include "server/ServerInUse.h"

#include <QClipboard>
#include <QGuiApplication>

namespace Quillmere {

namespace {

constexpr auto signedInProfileKey = "testNetworkProfile";
constexpr auto permissionsKey = "testNetworkPermissions";
const QMap<QString, QString> portraitsByProfile{{"Tilda Tester", "profil-kreis-4"}, {"Tom Tester", "profil-kreis-9"}};

}

bool TestSocialNetwork::isSignedIn() const {
    return portraitsByProfile.contains(_preferences.read(signedInProfileKey));
}

QStringList TestSocialNetwork::grantedPermissions() const {
    // The permissions stay in the preferences after a sign-out and are merely not reported.
    return isSignedIn() ? _preferences.read(permissionsKey).split(',', Qt::SkipEmptyParts) : QStringList();
}

void TestSocialNetwork::signIn(const QStringList& permissions, Delegate<> done) {
    _preferences.write(permissionsKey, permissions.join(','));
    _signInDone = done;
    OnShowSignIn(portraitsByProfile.keys());
}

void TestSocialNetwork::finishSignIn(const QString& profileName) {
    _preferences.write(signedInProfileKey, profileName);
    // The delegate is taken out before it is called, so it runs once at most and can itself start
    // another sign-in.
    if (const auto done = std::exchange(_signInDone, std::nullopt); done && !done->over()) (*done)();
}

void TestSocialNetwork::query(const QString&, Delegate<const QString&, const QVariantMap&> answer) {
    if (!isSignedIn()) return answer("Nobody is signed in.", {});
    const QString name = _preferences.read(signedInProfileKey);
    const QVariantMap picture{{"url", _server.url() + "/portraits/" + portraitsByProfile[name]}};
    // "Tilda Tester" gives the id "test-tilda", the first name "Tilda" and the last name "Tester".
    answer({}, {{"id", "test-" + name.section(' ', 0, 0).toLower()},
                {"name", name},
                {"first_name", name.section(' ', 0, 0)},
                {"last_name", name.section(' ', 1)},
                {"picture", QVariantMap{{"data", picture}}}});
}

void TestSocialNetwork::share(const QString& subject, const QString& text) {
    QGuiApplication::clipboard()->setText(subject + "\n" + text);
}

}
