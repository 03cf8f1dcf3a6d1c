#pragma once

#include <QColor>
#include <QString>

#include <vector>

namespace Quillmere {

/// A message that the device shows in the game's name, also when the game does not run.
struct DeviceNotification {
    int id;
    double delay; ///< seconds
    QString title;
    QString text;
    int badge = 0;       ///< the number at the game's icon from then on
    double interval = 0; ///< seconds between repetitions; 0 for one that comes once
    QColor color = Qt::white;
    QString sound = {}; ///< none when empty
    bool vibrate = true;
    bool light = true;
    QString icon = "app_icon";
};

/// The device's scheduler for such messages. Devices that have one derive from this; by itself it only keeps what was
/// scheduled, and shows nothing.
class DeviceNotifications {
public:
    virtual ~DeviceNotifications() = default;

    /// Several may share an id.
    virtual void schedule(const DeviceNotification& notification) { _scheduled.push_back(notification); }
    virtual void cancel(int id) {
        std::erase_if(_scheduled, [id](const DeviceNotification& each) { return each.id == id; });
    }
    /// Removes the messages that the device shows now.
    virtual void clearShown() {}

    const std::vector<DeviceNotification>& scheduled() const { return _scheduled; }

private:
    std::vector<DeviceNotification> _scheduled;
};

}
