#pragma once

#include "engine/routines/Routine.h"

namespace Quillmere {

class DataSaveHandler;
class RemoteSaveLoadService;
struct AccountServer;

/// Checks after a pause whether the player has continued on another device.
class SaveSyncer {
public:
    SaveSyncer(RemoteSaveLoadService& saves, const DataSaveHandler& saver, const AccountServer& server)
        : _saves(saves), _saver(saver), _server(server) {}

    /// Also false when the backend does not answer.
    Async<bool> HasOtherDeviceSaved() const;
    /// True for the game's own server, which other devices cannot reach.
    bool IsOnlyDevice() const;

private:
    RemoteSaveLoadService& _saves;
    const DataSaveHandler& _saver;
    const AccountServer& _server;
};

}
