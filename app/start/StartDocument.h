#pragma once

#include "app/start/StartStatus.h"
#include "engine/routines/Routine.h"

#include <QString>

namespace Quillmere {

class BackendUser;
class LocalDataRepository;
class RemoteSaveLoadService;
class SaveRecovery;

/// Obtains the save document of the account: downloads it, repairs it, or creates it from the data of an earlier
/// installation on this device. The functions throw when the database of the own server cannot be used.
class StartDocument {
public:
    StartDocument(RemoteSaveLoadService& saves, LocalDataRepository& earlierInstallation, const BackendUser& user,
                  SaveRecovery& recovery)
        : _saves(saves), _earlierInstallation(earlierInstallation), _user(user), _recovery(recovery) {}

    /// Returns `Undefined` when the document has loaded, and otherwise the status to show.
    Async<StartStatus> Obtain();
    /// Creates the document of an account that has none. Returns the same values as Obtain().
    Async<StartStatus> Begin();
    /// Call this for a new account, which has no document yet.
    void ExpectNone();

private:
    RemoteSaveLoadService& _saves;
    LocalDataRepository& _earlierInstallation;
    const BackendUser& _user;
    SaveRecovery& _recovery;
    /// The id of an account whose first document has not arrived at the server yet.
    QString _userWithoutDocument;
};

}
