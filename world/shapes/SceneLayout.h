#pragma once

#include <QVariantMap>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {

/// The layout of a town or of the map, from content/FOLDER/NAME.json. In the file z grows up the map; `places` and
/// `points` are converted to the axes of Qt Quick 3D.
class SceneLayout : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString folder READ folder WRITE setFolder NOTIFY changed)
    Q_PROPERTY(QString name READ name WRITE setName NOTIFY changed)
    Q_PROPERTY(QVariantMap plan READ plan NOTIFY changed)

public:
    const QString& folder() const { return _folder; }
    const QString& name() const { return _name; }
    void setFolder(const QString& folder);
    /// An unreadable layout is logged and leaves an empty plan.
    void setName(const QString& name);
    const QVariantMap& plan() const { return _plan; }

signals:
    void changed();

private:
    void read();

    QString _folder;
    QString _name;
    QVariantMap _plan;
};

}
