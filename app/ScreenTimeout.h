#pragma once

#include "engine/device/ScreenSleep.h"
#include "engine/scene/Component.h"

namespace Quillmere {

/// Sets whether the device may switch off its screen while the game runs.
class ScreenTimeout : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(TimeoutSetting timeoutSetting MEMBER _timeoutSetting)
public:
    enum TimeoutSetting { Never = -1, System = -2 };
    Q_ENUM(TimeoutSetting)

    void Construct(ScreenSleep& sleep) { _sleep = &sleep; }

protected:
    INJECT(ScreenTimeout)
    void created() override { _sleep->setPrevented(_timeoutSetting == Never); }

private:
    ScreenSleep* _sleep = nullptr;
    TimeoutSetting _timeoutSetting = Never;
};

}
