/*
 * Compares the service's state with the last one seen in every frame, and signals only a change.
 */
#pragma once

#include "core/time/TimeSyncService.h"
#include "engine/scene/Component.h"

namespace Quillmere {

/// Whether the game is waiting for the server's time, for looks.
class TimeSyncStatus : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool syncing MEMBER _syncing NOTIFY changed)
public:
    void Construct(const TimeSyncService& time) { _time = &time; }

signals:
    void changed();

protected:
    INJECT(TimeSyncStatus)
    void frame(double) override {
        // The exchange stores the new state first, so listeners to the signal already read it.
        if (std::exchange(_syncing, _time->IsSyncing()) != _time->IsSyncing()) emit changed();
    }

private:
    const TimeSyncService* _time = nullptr;
    bool _syncing = false;
};

}
