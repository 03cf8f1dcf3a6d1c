#pragma once

#include "engine/routines/Routine.h"

namespace Quillmere {

class DataSaveHandler;
class RemoteSaveLoadService;

/// Finds out after a pause whether the player has gone on with another device meanwhile.
class SaveSyncer {
public:
    SaveSyncer(RemoteSaveLoadService& saves, const DataSaveHandler& saver) : _saves(saves), _saver(saver) {}

    /// False when nobody answers.
    Async<bool> HasOtherDeviceSaved() const;

private:
    RemoteSaveLoadService& _saves;
    const DataSaveHandler& _saver;
};

}
