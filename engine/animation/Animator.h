#pragma once

#include "engine/scene/Component.h"

#include <QQmlPropertyMap>

namespace Quillmere {

/// What an animated look follows without knowing who leads it: named values, and triggers that happen once.
/// Code may set any name at any time; those that the look does not know are harmless.
///
///     Parameters { id: ring; onTriggered: name => { if (name === "Tap") bounce.restart() } }
///     opacity: ring.values.Selected ? 1 : 0
class Animator : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(Parameters)
    Q_PROPERTY(QQmlPropertyMap* values READ values CONSTANT)
public:
    QQmlPropertyMap* values() { return &_values; }

    void SetBool(const QString& name, bool value) { _values.insert(name, value); }
    void SetInteger(const QString& name, int value) { _values.insert(name, value); }
    void SetFloat(const QString& name, float value) { _values.insert(name, value); }
    bool GetBool(const QString& name) const { return _values.value(name).toBool(); }
    int GetInteger(const QString& name) const { return _values.value(name).toInt(); }
    float GetFloat(const QString& name) const { return _values.value(name).toFloat(); }

    /// One that comes while the look is inactive is held until it is active again.
    void SetTrigger(const QString& name);
    void ResetTrigger(const QString& name) { _held.removeAll(name); }

signals:
    void triggered(const QString& name);

protected:
    INJECT(Animator)
    void enabled() override;

private:
    QQmlPropertyMap _values;
    QStringList _held;
};

}
