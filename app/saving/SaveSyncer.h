#pragma once

#include "engine/scene/Component.h"
#include "engine/time/DateTime.h"

namespace Quillmere {

class DataSaveHandler;
class Lifecycle;
class RemoteSaveLoadService;
class RestartService;

/// After a pause, finds out whether the player has gone on with another device meanwhile. If so, the game starts again
/// with what was saved there.
class SaveSyncer : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// How long a pause must be to be looked at, and how far two dates may differ to be the same.
    Q_PROPERTY(int restartOffsetInSeconds MEMBER _restartOffsetInSeconds)
    /// The player waits for the answer.
    Q_PROPERTY(bool checking MEMBER _checking NOTIFY checkingChanged)

public:
    void Construct(RestartService& restart, RemoteSaveLoadService& saves, DataSaveHandler& saver, Lifecycle& lifecycle);

signals:
    void checkingChanged();

protected:
    INJECT(SaveSyncer)
    void created() override;

private:
    Routine check();
    Async<bool> hasOtherDeviceSaved(DateTime pausedSince);
    void setChecking(bool checking);

    RestartService* _restart = nullptr;
    RemoteSaveLoadService* _saves = nullptr;
    DataSaveHandler* _saver = nullptr;
    Lifecycle* _lifecycle = nullptr;
    RoutineHandle _check;
    int _restartOffsetInSeconds = 60;
    bool _checking = false;
};

}
