#pragma once

#include <QVariantMap>
#include <QtQmlIntegration>

namespace Quillmere {

/// Where everything stands in a town, as designers wrote it into content/towns/NAME.json. There z counts up the map;
/// what has `places` or `points` is handed out in the axes of Qt Quick 3D.
class TownLayout : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString name READ name WRITE setName NOTIFY changed)
    Q_PROPERTY(QVariantMap plan READ plan NOTIFY changed)

public:
    const QString& name() const { return _name; }
    /// An unreadable layout is logged and leaves an empty plan.
    void setName(const QString& name);
    const QVariantMap& plan() const { return _plan; }

signals:
    void changed();

private:
    QString _name;
    QVariantMap _plan;
};

}
