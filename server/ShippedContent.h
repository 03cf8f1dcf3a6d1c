#pragma once

#include "core/configuration/Version.h"

#include <QByteArray>
#include <QString>

namespace Quillmere {

/// The configuration and the texts that came with the game, as the server delivers them.
class ShippedContent {
public:
    /// The configuration names the server's own port.
    explicit ShippedContent(quint16 port);

    /// Changes with every change of the configuration, so that no game goes on with an old copy.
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
