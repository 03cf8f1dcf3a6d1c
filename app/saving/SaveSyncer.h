#pragma once

#include "engine/routines/Routine.h"

namespace Quillmere {

class DataSaveHandler;
class RemoteSaveLoadService;
struct AccountServer;

/// Finds out after a pause whether the player has gone on with another device meanwhile.
class SaveSyncer {
public:
    SaveSyncer(RemoteSaveLoadService& saves, const DataSaveHandler& saver, const AccountServer& server)
        : _saves(saves), _saver(saver), _server(server) {}

    /// False when nobody answers.
    Async<bool> HasOtherDeviceSaved() const;
    /// No other device gets to the game's own server.
    bool IsOnlyDevice() const;

private:
    RemoteSaveLoadService& _saves;
    const DataSaveHandler& _saver;
    const AccountServer& _server;
};

}
