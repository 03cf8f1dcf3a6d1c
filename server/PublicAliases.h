#pragma once

#include <QSet>
#include <QStringList>

namespace Quillmere {

class ServerDatabase;

/// The names and pictures that other players may see. These are only the ones that the game offers, for free texts
/// could carry messages. A developer's server also has the names and addresses that come from a social network.
class PublicAliases {
public:
    PublicAliases(ServerDatabase& database, bool isForDevelopers);

    /// Adds the names on the wheels of this configuration to the allowed ones.
    void allowNamesOf(QByteArrayView configuration);

    bool isName(const QString& name) const;
    bool isPicture(const QString& picture) const;

    /// The name, or an empty text when others may not see it.
    QString shownName(const QString& name) const { return isName(name) ? name : QString(); }
    QString shownPicture(const QString& picture) const { return isPicture(picture) ? picture : QString(); }

private:
    const bool _isAnythingAllowed;
    const QStringList _portraits;
    QSet<QString> _names, _surnames;
};

}
