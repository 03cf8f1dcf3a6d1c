#pragma once

#include "engine/platform/DeviceNotifications.h"

#include <QTimer>

namespace Quillmere {

class Clock;

/// Hands messages to the desktop's notification service when they are due. A desktop has no scheduler, so they come
/// while the game is minimised, and none once it is closed.
class DesktopNotifications : public DeviceNotifications {
public:
    explicit DesktopNotifications(const Clock& clock);

    void schedule(const DeviceNotification& notification) override;
    void cancel(int id) override;
    void clearShown() override;

    /// Shows the messages that are due; called by the timer.
    void showDue();

protected:
    virtual void show(const DeviceNotification& notification);

private:
    struct Waiting {
        DeviceNotification notification;
        qint64 dueAt; ///< milliseconds since 1970, which go on while the computer sleeps
    };

    const Clock& _clock;
    std::vector<Waiting> _waiting;
    /// The desktop's ids of the messages that are shown.
    std::vector<uint> _shown;
    QTimer _checks;
};

}
