#pragma once

#include <QString>

namespace Quillmere {

class UnlockedDataRepository;

/// Which content the player has won. Portraits are the only kind so far.
class UnlockedDataService {
public:
    explicit UnlockedDataService(UnlockedDataRepository& unlocked) : _unlocked(unlocked) {}

    void Unlock(const QString& id) const;
    bool IsUnlocked(const QString& id) const;

private:
    UnlockedDataRepository& _unlocked;
};

}
