#include "core/blocking/BlockableService.h"

#include <algorithm>

namespace Quillmere {

bool BlockableService::IsBlockableIDBlocked(const QString& id) {
    if (!_states.contains(id)) SetBlockable(id, _blocksNewOnes && !isSpared(id));
    return _states.value(id);
}

void BlockableService::SetBlockable(const QString& id, bool isBlocked) {
    _states[id] = isBlocked;
    const auto first = std::ranges::find(_blockables, id, &IBlockable::GetBlockableID);
    if (first != _blockables.end()) (*first)->ToggleBlocked(isBlocked);
}

void BlockableService::SetBlockable(const QStringList& ids, bool isBlocked) {
    for (const QString& id : ids)
        SetBlockable(id, isBlocked);
}

void BlockableService::SetIBlockable(IBlockable& blockable) {
    if (!std::ranges::count(_blockables, &blockable)) _blockables.push_back(&blockable);
    IsBlockableIDBlocked(blockable.GetBlockableID());
}

void BlockableService::ToggleBlockOfEverything(bool isBlocked, bool useDefaultUnblockSettings) {
    _sparesDefaults = useDefaultUnblockSettings;
    _blocksNewOnes = isBlocked;
    for (const QString& id : _states.keys())
        SetBlockable(id, isBlocked && !isSpared(id));
}

void BlockableService::BlockAllBut(const QStringList& ids, bool useDefaultUnblockSettings) {
    ToggleBlockOfEverything(true, useDefaultUnblockSettings);
    SetBlockable(ids, false);
}

void BlockableService::AddDefaultUnblockID(const QStringList& ids) {
    for (const QString& id : ids)
        if (!_unblockedByDefault.contains(id)) _unblockedByDefault << id;
}

void BlockableService::RemoveDefaultUnblockID(const QStringList& ids) {
    for (const QString& id : ids)
        _unblockedByDefault.removeOne(id);
}

}
