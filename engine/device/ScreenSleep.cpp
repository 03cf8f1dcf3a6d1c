#include "engine/device/ScreenSleep.h"

#include "engine/window/Lifecycle.h"

#include <QDBusConnection>
#include <QDBusMessage>

namespace Quillmere {

namespace {

// The desktop ends the inhibition when its D-Bus connection closes, so it has a connection of its own.
const QString connectionName = "screen sleep";

void keepAwake() {
    const QDBusConnection desktop = QDBusConnection::connectToBus(QDBusConnection::SessionBus, connectionName);
    QDBusMessage wish = QDBusMessage::createMethodCall("org.freedesktop.ScreenSaver", "/org/freedesktop/ScreenSaver",
                                                       "org.freedesktop.ScreenSaver", "Inhibit");
    wish.setArguments({"Fernhallow", "The game is running."});
    desktop.send(wish);
}

}

ScreenSleep::ScreenSleep(Lifecycle& lifecycle) : _lifecycle(lifecycle) {
    lifecycle.paused.add(this, &ScreenSleep::apply);
    lifecycle.resumed.add(this, &ScreenSleep::apply);
    lifecycle.focusChanged.add(*this, [this](bool) { apply(); });
}

ScreenSleep::~ScreenSleep() { setPrevented(false); }

void ScreenSleep::setPrevented(bool prevented) {
    _wanted = prevented;
    apply();
}

void ScreenSleep::apply() {
    const bool prevented = _wanted && !_lifecycle.isPaused() && _lifecycle.isFocused();
    if (prevented == std::exchange(_prevented, prevented)) return;
    if (prevented)
        keepAwake();
    else
        QDBusConnection::disconnectFromBus(connectionName);
}

}
