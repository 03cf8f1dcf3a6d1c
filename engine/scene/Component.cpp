#include "engine/scene/Component.h"

#include "engine/events/Guard.h"
#include "engine/scene/Stage.h"

#include <QQuick3DObject>
#include <QQuickItem>

namespace Quillmere {

int GuardedObject::qt_metacall(QMetaObject::Call call, int id, void** arguments) {
    if (call != QMetaObject::InvokeMetaMethod) return QObject::qt_metacall(call, id, arguments);
    const QMetaObject* type = metaObject();
    while (type->methodOffset() > id)
        type = type->superClass();
    guarded([&] { type->d.static_metacall(this, call, id - type->methodOffset(), arguments); });
    return -1;
}

Component::~Component() {
    if (_stage) _stage->forget(*this);
}

void Component::classBegin() {
    _stage = Stage::of(*this);
    if (_stage) _stage->collect(*this);
}

void Component::componentComplete() { _complete = true; }

void Component::ensureConstructed() {
    if (std::exchange(_constructed, true)) return;
    _routines.emplace(_stage->frames().routines());
    bool hasServices = false;
    guarded([&] { inject(*_container), hasServices = true; });
    // A component whose services are missing must never run, so it counts as torn down.
    if (!hasServices) _tornDown = true;
}

void Component::watchActivity() {
    for (QObject* place = object(); place; place = placeOf(place)) {
        if (auto* item = qobject_cast<QQuickItem*>(place)) {
            // An item also reports when an ancestor is hidden or moved, so the search ends here.
            connect(item, &QQuickItem::visibleChanged, this, &Component::updateActivity, Qt::UniqueConnection);
            connect(item, &QQuickItem::parentChanged, this, &Component::updateActivity, Qt::UniqueConnection);
            return;
        }
        if (qobject_cast<QQuick3DObject*>(place))
            connect(place, SIGNAL(visibleChanged()), this, SLOT(updateActivity()), Qt::UniqueConnection);
    }
}

bool Component::isObjectActive() const {
    return !_tornDown && isShownBelow(object(), _stage->_root.get()) && !isDoomed(object());
}

void Component::wake() {
    if (!_created && isObjectActive()) {
        _created = true;
        guarded([this] { created(); });
    }
}

void Component::updateActivity() {
    if (!_constructed) return;
    wake();
    const bool active = _switchedOn && isObjectActive();
    if (active == std::exchange(_enabled, active)) return;
    if (active) {
        _stage->frames().enable(*this);
        guarded([this] { enabled(); });
    } else {
        deactivate();
    }
}

void Component::deactivate() {
    _stage->frames().disable(*this);
    guarded([this] { disabled(); });
    stopRoutines();
}

void Component::begin() {
    if (!std::exchange(_started, true)) guarded([this] { started(); });
}

void Component::settle() {
    if (!std::exchange(_settled, true)) emit settledChanged();
}

void Component::setActive(bool active) {
    if (active == std::exchange(_switchedOn, active)) return;
    updateActivity();
    emit activeChanged();
}

RoutineHandle Component::start(Routine routine) {
    return _enabled ? _routines->start(std::move(routine)) : RoutineHandle();
}

void Component::stopRoutines() {
    if (_routines) _routines->stopAll();
}

void Component::tearDown() {
    if (std::exchange(_tornDown, true) || !_created) return;
    if (std::exchange(_enabled, false)) deactivate();
    guarded([this] { tornDown(); });
    stopListening();
}

void Component::tearDownBelow(QObject& object) {
    forEachBelow(object, [](QObject& below) {
        if (auto* component = dynamic_cast<Component*>(&below)) component->tearDown();
    });
}

}
