/*
 * Keeps scheduled messages in _waiting and looks through them on a timer, which runs only while
 * something waits. What is due goes to the desktop over D-Bus without blocking. The desktop's
 * answer brings the number under which clearShown() can later close the message.
 */
#include "engine/platform/DesktopNotifications.h"

#include "engine/time/Clock.h"

#include <QDBusConnection>
#include <QDBusMessage>
#include <QDBusPendingCallWatcher>
#include <QDBusPendingReply>
#include <QGuiApplication>

namespace Quillmere {

namespace {

constexpr int millisecondsBetweenChecks = 2000;

QDBusPendingCall askDesktop(const char* method, const QVariantList& arguments) {
    const QString service = "org.freedesktop.Notifications";
    QDBusMessage call = QDBusMessage::createMethodCall(service, "/org/freedesktop/Notifications", service, method);
    call.setArguments(arguments);
    return QDBusConnection::sessionBus().asyncCall(call);
}

}

DesktopNotifications::DesktopNotifications(const Clock& clock) : _clock(clock) {
    QObject::connect(&_checks, &QTimer::timeout, &_checks, [this] { showDue(); });
}

void DesktopNotifications::schedule(const DeviceNotification& notification) {
    _waiting.push_back({notification, _clock.utc().toMSecsSinceEpoch() + qint64(notification.delay * 1000)});
    // Starting again also restarts the running interval. A message can come about two seconds
    // late.
    _checks.start(millisecondsBetweenChecks);
}

void DesktopNotifications::cancel(int id) {
    std::erase_if(_waiting, [id](const Waiting& each) { return each.notification.id == id; });
}

void DesktopNotifications::clearShown() {
    for (const uint number : std::exchange(_shown, {}))
        askDesktop("CloseNotification", {number});
}

void DesktopNotifications::showDue() {
    const qint64 now = _clock.utc().toMSecsSinceEpoch();
    for (Waiting& each : _waiting) {
        if (each.dueAt > now) continue;
        show(each.notification);
        // Counts from now and not from the missed moment, so a long pause yields one message
        // instead of a burst. Without an interval dueAt becomes `now`, which marks the entry for
        // removal below.
        each.dueAt = now + qint64(each.notification.interval * 1000);
    }
    // Later entries and repeating ones lie beyond `now` and stay.
    std::erase_if(_waiting, [now](const Waiting& each) { return each.dueAt <= now; });
    if (_waiting.empty()) _checks.stop();
}

void DesktopNotifications::show(const DeviceNotification& notification) {
    const QString program = QGuiApplication::desktopFileName();
    QVariantMap hints{{"desktop-entry", program}, {"suppress-sound", notification.sound.isEmpty()}};
    if (!notification.sound.isEmpty()) hints["sound-name"] = notification.sound;
    const uint replacesNone = 0;
    const int usualTime = -1;
    auto* answer = new QDBusPendingCallWatcher(
        askDesktop("Notify", {notification.title, replacesNone, program, notification.title,
                              notification.text.toHtmlEscaped(), QStringList(), hints, usualTime}),
        &_checks);
    QObject::connect(answer, &QDBusPendingCallWatcher::finished, answer, [this, answer] {
        if (const QDBusPendingReply<uint> number = *answer; number.isValid()) _shown.push_back(number);
        answer->deleteLater();
    });
}

}
