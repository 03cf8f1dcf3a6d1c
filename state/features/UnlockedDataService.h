#pragma once

#include <QString>

namespace Quillmere {

class UnlockedDataRepository;

/// Tells which content the player has unlocked. So far that is only portraits.
class UnlockedDataService {
public:
    explicit UnlockedDataService(UnlockedDataRepository& unlocked) : _unlocked(unlocked) {}

    void Unlock(const QString& id) const;
    bool IsUnlocked(const QString& id) const;

private:
    UnlockedDataRepository& _unlocked;
};

}
