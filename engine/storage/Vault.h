#pragma once

#include "engine/storage/Folder.h"

namespace Quillmere {

/// Seals credentials with a key that only the player's own account on this device can read.
class Vault {
public:
    explicit Vault(const DataFolder& folder) : _folder(folder) {}

    /// What is sealed under one name opens only under the same one.
    QByteArray seal(const QByteArray& plain, const QString& name);
    /// What was stored before it was protected comes back as it is. Throws when a sealed text is damaged.
    QByteArray open(const QByteArray& stored, const QString& name);

private:
    const QByteArray& key();

    DataFolder _folder;
    QByteArray _key;
};

}
