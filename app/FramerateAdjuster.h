#pragma once

#include "engine/device/Log.h"
#include "engine/frame/Frames.h"
#include "engine/scene/Component.h"

namespace Quillmere {

/// Sets how many frames a second the game draws at most; -1 is the platform's own rate.
class FramerateAdjuster : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int overrideFramerate MEMBER _overrideFramerate)
public:
    void Construct(Frames& frames) { _pace = &frames.pace(); }

protected:
    INJECT(FramerateAdjuster)
    void created() override {
        Log::info("Adjusting Framerate");
        _pace->setTarget(_overrideFramerate);
    }

private:
    FramePace* _pace = nullptr;
    int _overrideFramerate = -1;
};

/// Sets the highest frame rate on desktops without a graphics card, where drawing keeps the processor busy.
class StandaloneFPSCap : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int targetFrameRate MEMBER _targetFrameRate)
public:
    void Construct(Frames& frames) { _pace = &frames.pace(); }

protected:
    INJECT(StandaloneFPSCap)
    void started() override { _pace->setTargetOfProcessor(_targetFrameRate); }

private:
    FramePace* _pace = nullptr;
    int _targetFrameRate = -1;
};

}
