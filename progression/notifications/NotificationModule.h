#pragma once

#include "core/modules/ModuleManager.h"
#include "engine/platform/DeviceNotifications.h"

namespace Quillmere {

class Preferences;

/// Passes notifications to the device's scheduler, and stores their ids for later starts of the game.
class NotificationModule : public IModule {
public:
    NotificationModule(DeviceNotifications& device, Preferences& preferences, ModuleManager& modules);
    ~NotificationModule() override;

    void OnRegister() override;

    /// Schedules a notification, which is repeated if it has an `interval`.
    void ScheduleLocalNotification(const DeviceNotification& notification);
    void CancelLocalNotification(int id) { _device.cancel(id); }
    /// Cancels all scheduled notifications, including those of earlier starts.
    void CancelAllLocalNotifications();
    /// Removes the notifications that the device shows now.
    void ClearAllNotifications() { _device.clearShown(); }

private:
    DeviceNotifications& _device;
    Preferences& _preferences;
    ModuleManager& _modules;
    std::vector<int> _scheduled;
};

}
