#pragma once

#include <QObject>
#include <algorithm>
#include <utility>

namespace Quillmere {

class AuthenticationService;
class BackendUser;
class DataFolder;
class RemoteSaveLoadService;
class ServerInUse;

/// Leads a start that meets damage back into the kingdom, and remembers what the player has to be told.
/// Only the game's own server has a copy to return to. Operations throw when its database cannot be used.
class SaveRecovery {
    Q_GADGET
public:
    /// From the mildest to the worst.
    enum class Mishap { None, LostKey, ReturnedToCopy, LostRecords, LostKingdom };
    Q_ENUM(Mishap)

    SaveRecovery(const ServerInUse& server, AuthenticationService& authentication, const BackendUser& user,
                 RemoteSaveLoadService& saves, const DataFolder& folder)
        : _server(server), _authentication(authentication), _user(user), _saves(saves), _folder(folder) {}
    ~SaveRecovery();

    /// Returns to the copy when two starts in a row have failed while the game opened: something that nobody has
    /// thought of is wrong with the save. One may have been a power cut, and would cost a sitting for nothing.
    void mendWhatStartsFailOf();

    /// For a device that has no account, or one that its own server refuses. Whether it now has that server's.
    bool takeUpAccount();
    /// The own server refuses the account and has none to take up. Whether a new one may begin without a question.
    bool giveUpAccount();

    /// Without a copy the database is put aside. The start must log in again. False on a server of somebody else, who
    /// may still have a good copy.
    bool mendUnreadableDocument();
    /// Whether the database has changed, so that the start must log in again.
    bool mendMissingDocument();
    /// Tells the same. Without a copy the unreadable records are put aside in files, and begin anew.
    bool mendRecords();
    /// For a document that is not on the server yet.
    void putAsideUnreadableRecords();

    /// The game opens with what it has loaded.
    void beginOpening();
    /// The kingdom stands: that is the state to return to.
    void finishOpening();
    void failOpening() { _isOpening = false; }
    bool hasMishap() const { return _mishap != Mishap::None; }
    /// The worst that has happened, told once.
    Mishap takeMishap() { return std::exchange(_mishap, Mishap::None); }

private:
    int failedStarts() const;
    void setFailedStarts(int count) const;
    bool returnToCopy();
    void note(Mishap mishap) { _mishap = std::max(_mishap, mishap); }

    const ServerInUse& _server;
    AuthenticationService& _authentication;
    const BackendUser& _user;
    RemoteSaveLoadService& _saves;
    const DataFolder& _folder;
    Mishap _mishap = Mishap::None;
    bool _hasReturned = false;
    bool _isOpening = false;
};

}
