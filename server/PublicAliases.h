#pragma once

#include <QSet>
#include <QStringList>

namespace Quillmere {

class ServerDatabase;

/// The names and pictures under which players may appear to others: those that the game offers, for anything else could
/// carry a text. A developer's server also has the names and addresses that come from a social network.
class PublicAliases {
public:
    PublicAliases(ServerDatabase& database, bool isForDevelopers);

    /// Players may choose from the wheels of this configuration from now on.
    void allowNamesOf(QByteArrayView configuration);

    bool isName(const QString& name) const;
    bool isPicture(const QString& picture) const;

    /// Empty in place of what others may not see.
    QString shownName(const QString& name) const { return isName(name) ? name : QString(); }
    QString shownPicture(const QString& picture) const { return isPicture(picture) ? picture : QString(); }

private:
    const bool _isAnythingAllowed;
    const QStringList _portraits;
    QSet<QString> _names, _surnames;
};

}
