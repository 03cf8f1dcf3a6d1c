#pragma once

#include "engine/storage/Folder.h"
#include "engine/storage/RandomBytes.h"

// The files of secrets, which only the owner of the server's folder may read.
namespace Quillmere {

inline const QString AdministratorName = "admin", AdministratorPinFile = "administrator.pin",
                     WriteKeyFile = "write.key";

/// The key that a request needs to push a configuration. It is made at the first call.
inline QByteArray writeKeyOf(const DataFolder& serverFolder) {
    if (!serverFolder.has(WriteKeyFile))
        serverFolder.write(WriteKeyFile, randomBytes(32).toHex(), DataFolder::Readers::Nobody);
    return serverFolder.read(WriteKeyFile).trimmed();
}

}
