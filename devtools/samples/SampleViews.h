#pragma once

#include "ui/lists/SceneList.h"

#include <QPointF>
#include <QVector3D>

namespace Quillmere {

/// A terminal that F1 shows and hides. It only echoes the commands.
class Terminal : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString text MEMBER _text NOTIFY changed)
    Q_PROPERTY(bool isShowing MEMBER _isShowing NOTIFY changed)
public:
    Q_INVOKABLE void toggle();
    Q_INVOKABLE void execute(const QString& command) { Log(command); }
    void Log(const QString& line);

signals:
    void changed();

protected:
    INJECT(Terminal)
    void frame(double seconds) override;

private:
    QString _text;
    bool _isShowing = true;
};

/// Keeps what was chosen on the wheels of name, surname and picture in the preferences.
class WheelDebug : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The chosen values by "NAME", "SURNAME" and "IMAGENAME". A value that was never chosen is absent.
    Q_PROPERTY(QVariantMap chosen MEMBER _chosen NOTIFY chosenChanged)
    Q_PROPERTY(QStringList portraits MEMBER _portraits NOTIFY portraitsChanged)
public:
    Q_INVOKABLE void choose(const QString& wheel, const QString& value);

signals:
    void chosenChanged();
    void portraitsChanged();

protected:
    INJECT(WheelDebug)
    void started() override;

private:
    QVariantMap _chosen;
    QStringList _portraits;
};

/// A ranking of made-up players. A row has `rank`, `points`, `name`, `kingdomLevel`, and whether it is `selected`.
class Rankings : public SceneList {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int ranks MEMBER _ranks)
protected:
    INJECT(Rankings)
    void started() override;

private:
    int _ranks = 10;
};

/// Sends particles from around one point to another, one after the other.
class ParticleSpawner : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double duration MEMBER _duration CONSTANT)
    Q_PROPERTY(double radius MEMBER _radius)
public:
    Q_INVOKABLE void spawn(QPointF from, QPointF to, int amount) { start(Spawn(from, to, amount)); }

signals:
    /// Emitted for each particle.
    void emitted(QPointF from, QPointF to);

protected:
    INJECT(ParticleSpawner)

private:
    Routine Spawn(QPointF from, QPointF to, int amount);

    double _duration = 1, _radius = 100, _delay = 0.1;
};

/// Moves a camera over the ground with the arrow keys, in the fixed step.
class PemrickCameraMove : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The directions of the camera.
    Q_PROPERTY(QVector3D forward MEMBER _forward)
    Q_PROPERTY(QVector3D right MEMBER _right)
    Q_PROPERTY(QVector3D position MEMBER _position NOTIFY moved)
signals:
    void moved();

protected:
    INJECT(PemrickCameraMove)
    void enabled() override { start(followKeys()); }

private:
    Routine followKeys();

    QVector3D _forward{0, 0, -1}, _right{1, 0, 0}, _position;
    static constexpr float movementFactor = 0.08f;
};

}
