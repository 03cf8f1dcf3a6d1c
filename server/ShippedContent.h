#pragma once

#include "core/configuration/Version.h"

#include <QByteArray>
#include <QUrl>

namespace Quillmere {

/// The ids of a content file's list.
QStringList shippedIds(const QString& file, QByteArrayView list);

/// The shipped configuration and texts, as the server delivers them.
class ShippedContent {
public:
    /// The configuration names the address under which games reach this server.
    explicit ShippedContent(const QUrl& address);

    /// The version changes with every change of the configuration, so that no game keeps using an old copy.
    const Version& version() const { return _version; }
    const QByteArray& configuration() const { return _configuration; }

    /// The texts of every language.
    QByteArray texts() const;
    /// When a text last changed.
    QString textsDate() const;

private:
    Version _version;
    QByteArray _configuration;
};

}
