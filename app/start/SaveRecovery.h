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

/// Repairs damaged data during the start, and stores what the player must be told about it. Only the game's own server
/// has a backup copy. The functions throw when its database cannot be used.
class SaveRecovery {
    Q_GADGET
public:
    /// The kinds of damage, from the mildest to the worst.
    enum class Mishap { None, LostKey, ReturnedToCopy, LostRecords, LostKingdom };
    Q_ENUM(Mishap)

    SaveRecovery(const ServerInUse& server, AuthenticationService& authentication, const BackendUser& user,
                 RemoteSaveLoadService& saves, const DataFolder& folder)
        : _server(server), _authentication(authentication), _user(user), _saves(saves), _folder(folder) {}
    ~SaveRecovery();

    /// Restores the backup copy when two consecutive starts have failed while the game opened, for the save then has an
    /// unknown fault. A single failure may have been a power cut, and the progress since the copy would be lost without
    /// need.
    void mendWhatStartsFailOf();

    /// Takes the account from the game's own server, when the device has none or the server refuses it. Returns whether
    /// that has succeeded.
    bool takeUpAccount();
    /// Called when the server refuses the account and takeUpAccount() has failed. Returns whether a new account may be
    /// created without asking the player.
    bool giveUpAccount();

    /// Restores the backup copy, or replaces the database by a new one. Returns whether the start must log in again.
    /// False on another one's server, whose owner may still have a good copy.
    bool mendUnreadableDocument();
    /// Called when the account's document is missing. Restores the backup copy if this is the account that the server's
    /// game last used. Returns whether the database has changed, so that the start must log in again.
    bool mendMissingDocument();
    /// Restores the backup copy if records are unreadable, and returns true if the start must log in again. Without a
    /// copy the unreadable records are moved to files and replaced by new ones.
    bool mendRecords();
    /// Moves unreadable records to files, for a document that is not on the server yet.
    void putAsideUnreadableRecords();

    /// Call this before the game opens the loaded kingdom.
    void beginOpening();
    /// Call this when the kingdom has opened. Its state becomes the new backup copy.
    void finishOpening();
    void failOpening() { _isOpening = false; }
    bool hasMishap() const { return _mishap != Mishap::None; }
    /// Returns the worst damage so far, and resets it to None.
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
