/*
 * Passes notifications to the device and remembers their ids in the preferences, so that a later
 * run can cancel what an earlier one scheduled. OnRegister loads the stored ids, scheduling adds
 * to them, and CancelAllLocalNotifications empties both the list and its stored copy.
 */
#include "progression/notifications/NotificationModule.h"

#include "engine/data/Describe.h"
#include "engine/data/GeneralForm.h"
#include "engine/device/Log.h"
#include "engine/storage/Preferences.h"

#include <algorithm>

namespace Quillmere {

namespace {

const QString scheduledKey = "NotificationData";

struct ScheduledIds {
    std::vector<int> ScheduledNotifications;
    DESCRIBE(ScheduledNotifications)
};

}

NotificationModule::NotificationModule(DeviceNotifications& device, Preferences& preferences, ModuleManager& modules)
    : _device(device), _preferences(preferences), _modules(modules) {
    modules.RegisterModule(*this);
}

NotificationModule::~NotificationModule() { _modules.UnregisterModule<NotificationModule>(); }

void NotificationModule::OnRegister() {
    try {
        // A missing entry is read as an empty object. If the stored text can't be parsed, the list
        // stays as it was, and the shown notifications are cleared all the same.
        _scheduled = fromJson<ScheduledIds>(_preferences.read(scheduledKey, "{}").toUtf8()).ScheduledNotifications;
    } catch (const JsonError& error) {
        Log::warning(scheduledKey + " is not used: " + error.what());
    }
    ClearAllNotifications();
}

void NotificationModule::ScheduleLocalNotification(const DeviceNotification& notification) {
    _device.schedule(notification);
    // Several notifications may share an id. Each goes to the device, but the id is stored once,
    // and the preferences are written only when the list grows.
    if (std::ranges::count(_scheduled, notification.id)) return;
    _scheduled.push_back(notification.id);
    _preferences.write(scheduledKey, toJson(ScheduledIds{_scheduled}));
}

void NotificationModule::CancelAllLocalNotifications() {
    for (const int id : std::exchange(_scheduled, {}))
        _device.cancel(id);
    _preferences.remove(scheduledKey);
}

}
