#pragma once

#include "engine/storage/Folder.h"
#include "engine/storage/RandomBytes.h"

// What only those may know who can read the server's folder.
namespace Quillmere {

inline const QString AdministratorName = "admin", AdministratorPinFile = "administrator.pin",
                     WriteKeyFile = "write.key";

/// The key that a pushed configuration must bring. It is made when it is first needed.
inline QByteArray writeKeyOf(const DataFolder& serverFolder) {
    if (!serverFolder.has(WriteKeyFile))
        serverFolder.write(WriteKeyFile, randomBytes(32).toHex(), DataFolder::Readers::Nobody);
    return serverFolder.read(WriteKeyFile).trimmed();
}

}
