#pragma once

#include <QObject>
#include <QUrl>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {

/// Finds the file of a look by its bare name, such as "TownHud.qml", in whichever folder it stands.
class Looks : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
public:
    /// A name that no look bears gives an address that cannot be loaded, so that the error names it.
    Q_INVOKABLE static QUrl urlOf(const QString& name);
};

}
