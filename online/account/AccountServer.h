#pragma once

#include <QCryptographicHash>
#include <QUrl>

namespace Quillmere {

/// The server whose account the backend's services use. Id, PIN and token are stored for each server separately, so
/// that they are never sent to another server or overwritten by its credentials.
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
