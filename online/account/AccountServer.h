#pragma once

#include <QCryptographicHash>
#include <QUrl>

namespace Quillmere {

/// The server whose account a backend container works with. Id, PIN and token are kept for each server, so that none is
/// sent to a server that did not give it, or replaced by those of another.
struct AccountServer {
    /// Empty for the game's own server.
    QString url;

    /// The name under which this server's credential is stored.
    QString keyOf(const QString& name) const {
        if (url.isEmpty()) return name;
        const QByteArray address =
            QUrl(url).adjusted(QUrl::StripTrailingSlash | QUrl::NormalizePathSegments).toEncoded();
        const QByteArray digest =
            QCryptographicHash::hash(address.endsWith('/') ? address.chopped(1) : address, QCryptographicHash::Sha256);
        return QString::fromLatin1(digest.first(6).toHex()) + '-' + name;
    }
};

}
