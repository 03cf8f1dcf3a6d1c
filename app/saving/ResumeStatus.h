#pragma once

#include "app/saving/ResumeService.h"
#include "engine/scene/Component.h"

namespace Quillmere {

/// Tells looks which step the player is waiting for after a pause.
class ResumeStatus : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool waitsForTime MEMBER _waitsForTime NOTIFY changed)
    /// Whether the game is checking for a save of another device.
    Q_PROPERTY(bool checking MEMBER _checking NOTIFY changed)
    /// Whether the player has continued on another device.
    Q_PROPERTY(bool takenOver MEMBER _takenOver NOTIFY changed)
public:
    void Construct(ResumeService& service) { _service = &service; }

    Q_INVOKABLE void goOnHere() { _service->GoOnFromNewerSave(); }

signals:
    void changed();

protected:
    INJECT(ResumeStatus)
    void frame(double) override {
        const auto step = _service->CurrentStep();
        if (step == std::exchange(_step, step)) return;
        _waitsForTime = step == ResumeService::Step::Clock;
        _checking = step == ResumeService::Step::NewerSave;
        _takenOver = step == ResumeService::Step::TakenOver;
        emit changed();
    }

private:
    ResumeService* _service = nullptr;
    ResumeService::Step _step = ResumeService::Step::None;
    bool _waitsForTime = false;
    bool _checking = false;
    bool _takenOver = false;
};

}
