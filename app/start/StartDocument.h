#pragma once

#include "app/start/StartStatus.h"
#include "engine/routines/Routine.h"

#include <QString>

namespace Quillmere {

class BackendUser;
class LocalDataRepository;
class RemoteSaveLoadService;
class SaveRecovery;

/// Obtains the save document of the account: downloads it, mends it, or begins it with what an earlier installation
/// left on this device. Operations throw when the database of the own server cannot be used.
class StartDocument {
public:
    StartDocument(RemoteSaveLoadService& saves, LocalDataRepository& earlierInstallation, const BackendUser& user,
                  SaveRecovery& recovery)
        : _saves(saves), _earlierInstallation(earlierInstallation), _user(user), _recovery(recovery) {}

    /// `Undefined` when the document is there, or else what the player has to be told.
    Async<StartStatus> Obtain();
    /// The same for an account that has no document.
    Async<StartStatus> Begin();
    /// The account is new.
    void ExpectNone();

private:
    RemoteSaveLoadService& _saves;
    LocalDataRepository& _earlierInstallation;
    const BackendUser& _user;
    SaveRecovery& _recovery;
    /// An account of this device whose first document has not arrived yet.
    QString _userWithoutDocument;
};

}
