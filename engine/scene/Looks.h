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
    /// For an unknown name the address cannot be loaded, so that the error message names it.
    Q_INVOKABLE static QUrl urlOf(const QString& name);
};

}
