#pragma once

#include "engine/storage/Folder.h"

namespace Quillmere {

/// Seals credentials with a key that only the player's own account on this device can read.
class Vault {
public:
    explicit Vault(const DataFolder& folder) : _folder(folder) {}

    /// Encrypts a text under a name, and only open() with the same name can decrypt it.
    QByteArray seal(const QByteArray& plain, const QString& name);
    /// A text from before credentials were sealed is returned as it is. Throws when a sealed text is damaged.
    QByteArray open(const QByteArray& stored, const QString& name);

private:
    const QByteArray& key();

    DataFolder _folder;
    QByteArray _key;
};

}
