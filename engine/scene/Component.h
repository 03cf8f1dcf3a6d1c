#pragma once

#include "engine/container/Container.h"
#include "engine/events/Event.h"
#include "engine/routines/Routine.h"
#include "engine/scene/Ref.h"

#include <QObject>
#include <QQmlParserStatus>
#include <QtQml/qqmlregistration.h>

#include <optional>

namespace Quillmere {

class Stage;

/// Logs exceptions of functions that QML calls: one that passed through QML would end the program later.
class GuardedObject : public QObject {
public:
    using QObject::QObject;
    int qt_metacall(QMetaObject::Call call, int id, void** arguments) override;
};

/// Behaviour that a look places on a scene object. It is driven through these steps:
///
/// - `Construct` with the services it names, parents before children, also while inactive;
/// - `created` when its object is first active: subscribe here;
/// - `enabled`, and `disabled` at every later change, within the call that made the change;
/// - `started` once, before its first frame: act here, all others have subscribed;
/// - `frame` and `lateFrame` while active;
/// - `tornDown` once, if `created` ran. Services are still there, the object itself may be half gone.
class Component : public GuardedObject, public QQmlParserStatus, public Listener {
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    Q_PROPERTY(bool active READ isSwitchedOn WRITE setActive NOTIFY activeChanged)
    /// Whether the look has its first values. Until then a look shows changes at once; afterwards it animates them.
    Q_PROPERTY(bool settled READ isSettled NOTIFY settledChanged)
    QML_ANONYMOUS

public:
    ~Component() override;

    /// The scene object that this component stands on.
    QObject* object() const { return parent(); }

    /// Whether the component is switched on and its object is shown.
    bool isActive() const { return _enabled; }
    bool isSwitchedOn() const { return _switchedOn; }
    void setActive(bool active);
    /// Whether this component and all that were made with it have started.
    bool isSettled() const { return _settled; }

    /// Runs a routine until it ends or this component is deactivated. An inactive component starts none.
    RoutineHandle start(Routine routine);
    void stopRoutines();

    /// Tears down all components on an object and below it, before the object is destroyed.
    static void tearDownBelow(QObject& object);

    /// Injects the services now, for a caller that needs this component before its turn.
    void ensureConstructed();

    Stage& stage() const { return *_stage; }
    Container& container() const { return *_container; }

signals:
    void activeChanged();
    void settledChanged();

protected:
    virtual void created() {}
    virtual void enabled() {}
    virtual void started() {}
    virtual void frame(double /*seconds*/) {}
    virtual void lateFrame(double /*seconds*/) {}
    virtual void disabled() {}
    virtual void tornDown() {}

    virtual void inject(Container&) {}

    /// INJECT calls this from the destructor of the component's own type, while its overrides still work.
    void tearDown();

    void classBegin() override;
    void componentComplete() override;

private:
    friend class Stage;
    friend class Frames;

    void watchActivity();
    void wake();
    Q_SLOT void updateActivity();
    void deactivate();
    void begin();
    void settle();
    bool isObjectActive() const;

    Stage* _stage = nullptr;
    Container* _container = nullptr;
    std::optional<RoutineOwner> _routines;
    bool _complete = false;
    bool _constructed = false;
    bool _switchedOn = true;
    bool _created = false;
    bool _enabled = false;
    bool _started = false;
    bool _settled = false;
    bool _tornDown = false;
};

template<class T>
void injectInto(T& component, Container& container) {
    if constexpr (requires { &T::Construct; }) container.inject(component, &T::Construct);
}

}

/// Belongs into every component type: injects the parameters of `Construct`, and calls `tornDown` in the destructor.
#define INJECT(Type)                                                                                                   \
public:                                                                                                                \
    ~Type() override { tearDown(); }                                                                                   \
                                                                                                                       \
protected:                                                                                                             \
    void inject(Quillmere::Container& container) override { Quillmere::injectInto(*this, container); }
