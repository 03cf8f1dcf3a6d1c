#include "engine/scene/Looks.h"

#include <QDirIterator>
#include <QHash>

namespace Quillmere {

namespace {

QHash<QString, QString> pathsByName() {
    QHash<QString, QString> paths;
    for (QDirIterator files(":/Fernhallow", {"*.qml"}, QDir::Files, QDirIterator::Subdirectories); files.hasNext();) {
        const QString path = files.next();
        paths.insert(files.fileName(), path);
    }
    return paths;
}

}

QUrl Looks::urlOf(const QString& name) {
    static const QHash<QString, QString> paths = pathsByName();
    return QUrl("qrc" + paths.value(name, ":/Fernhallow/" + name));
}

}
