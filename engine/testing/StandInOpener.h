#pragma once

#include "engine/testing/TemporaryFolder.h"

#include <QFile>

namespace Quillmere {

/// Takes the place of the program that opens links on a desktop, as long as it lives. Its script gets the link as $1.
struct StandInOpener {
    explicit StandInOpener(const QByteArray& script = {}) {
        folder.write("xdg-open", "#!/bin/sh\n" + script);
        QFile(folder.path("xdg-open")).setPermissions(QFile::ReadOwner | QFile::ExeOwner);
        qputenv("PATH", folder.path("").toUtf8() + ':' + path);
    }
    ~StandInOpener() { qputenv("PATH", path); }

    const TemporaryFolder folder;
    const QByteArray path = qgetenv("PATH");
};

}
