#pragma once

#include "engine/scene/Component.h"
#include "engine/time/DateTime.h"

namespace Quillmere {

class DataSaveHandler;
class Frames;
class Lifecycle;
class RemoteSaveLoadService;
class RestartService;
struct AccountServer;

/// After a pause, finds out whether the player has gone on with another device meanwhile. If so, the game starts again
/// with what was saved there. A computer that has slept with the window open counts as having paused.
class SaveSyncer : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// How long a pause must be to be looked at, and how far two dates may differ to be the same.
    Q_PROPERTY(int restartOffsetInSeconds MEMBER _restartOffsetInSeconds)
    /// The player waits for the answer.
    Q_PROPERTY(bool checking MEMBER _checking NOTIFY checkingChanged)
    /// The clock could not be set after a pause, and is asked again. Nothing is saved meanwhile.
    Q_PROPERTY(bool waitsForTime MEMBER _waitsForTime NOTIFY checkingChanged)

public:
    void Construct(RestartService& restart, RemoteSaveLoadService& saves, DataSaveHandler& saver, Lifecycle& lifecycle,
                   Frames& frames, const AccountServer& server);

signals:
    void checkingChanged();

protected:
    INJECT(SaveSyncer)
    void created() override;

private:
    void noticeSleep();
    void saveWhatThePauseCouldNot();
    Routine check();
    Routine syncTime();
    Async<bool> hasOtherDeviceSaved(DateTime pausedSince);
    void setChecking(bool checking);

    RestartService* _restart = nullptr;
    RemoteSaveLoadService* _saves = nullptr;
    DataSaveHandler* _saver = nullptr;
    Lifecycle* _lifecycle = nullptr;
    Frames* _frames = nullptr;
    const AccountServer* _server = nullptr;
    RoutineHandle _check;
    /// Real time. None when no frame has run since the start or the last pause.
    std::optional<double> _lastFrame;
    int _restartOffsetInSeconds = 60;
    bool _checking = false;
    bool _waitsForTime = false;
};

}
