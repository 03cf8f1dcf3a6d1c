#pragma once

#include <QString>

namespace Quillmere {

/// The other apps on the device. This base serves platforms that have no package manager to ask.
class WhatsUpPlugin {
public:
    virtual ~WhatsUpPlugin() = default;

    virtual bool IsAppInstalled(const QString& /*packageName*/) const { return false; }
    virtual void LaunchApp(const QString& /*packageName*/) {}
};

}
