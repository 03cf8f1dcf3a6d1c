/*
 * Adds ids to the list of unlocked content and looks them up there; an id already present is
 * neither logged nor added again.
 */
#include "state/features/UnlockedDataService.h"

#include "state/features/UnlockedData.h"

namespace Quillmere {

void UnlockedDataService::Unlock(const QString& id) const {
    if (IsUnlocked(id)) return;
    Log::info("Unlocked image with ID " + id);
    _unlocked.Data().UnlockedContent += {id};
}

bool UnlockedDataService::IsUnlocked(const QString& id) const {
    return _unlocked.Data().UnlockedContent.get().contains(id);
}

}
