#pragma once

#include "engine/storage/Folder.h"

#include <QTemporaryDir>

namespace Quillmere {

/// A data folder of a test's own, deleted with it.
class TemporaryFolder : private QTemporaryDir, public DataFolder {
public:
    TemporaryFolder() : DataFolder(QTemporaryDir::path()) {}

    using DataFolder::path;
    using DataFolder::remove;
};

}
