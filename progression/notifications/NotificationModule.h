#pragma once

#include "core/modules/ModuleManager.h"
#include "engine/platform/DeviceNotifications.h"

namespace Quillmere {

class Preferences;

/// Talks to the device's scheduler, and remembers across starts which ids it has handed over.
class NotificationModule : public IModule {
public:
    NotificationModule(DeviceNotifications& device, Preferences& preferences, ModuleManager& modules);
    ~NotificationModule() override;

    void OnRegister() override;

    /// One with an `interval` is repeated.
    void ScheduleLocalNotification(const DeviceNotification& notification);
    void CancelLocalNotification(int id) { _device.cancel(id); }
    /// Also those of earlier starts.
    void CancelAllLocalNotifications();
    /// Takes away those that the device shows now.
    void ClearAllNotifications() { _device.clearShown(); }

private:
    DeviceNotifications& _device;
    Preferences& _preferences;
    ModuleManager& _modules;
    std::vector<int> _scheduled;
};

}
