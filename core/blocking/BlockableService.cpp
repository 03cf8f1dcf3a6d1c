#include "core/blocking/BlockableService.h"

#include <algorithm>

namespace Quillmere {

bool BlockableService::IsBlockableIDBlocked(const QString& id) const {
    return _states.value(id, _blocksEverything && !_spared.contains(id));
}

void BlockableService::SetBlockable(const QString& id, bool isBlocked) {
    _states[id] = isBlocked;
    tell(id);
}

void BlockableService::tell(const QString& id) const {
    const auto first = std::ranges::find(_blockables, id, &IBlockable::GetBlockableID);
    if (first != _blockables.end()) (*first)->ToggleBlocked(IsBlockableIDBlocked(id));
}

void BlockableService::SetBlockable(const QStringList& ids, bool isBlocked) {
    for (const QString& id : ids)
        SetBlockable(id, isBlocked);
}

void BlockableService::SetIBlockable(IBlockable& blockable) {
    if (!std::ranges::count(_blockables, &blockable)) _blockables.push_back(&blockable);
}

void BlockableService::ToggleBlockOfEverything(bool isBlocked, bool useDefaultUnblockSettings) {
    _blocksEverything = isBlocked;
    _spared = useDefaultUnblockSettings ? _unblockedByDefault : QStringList();
    _states.clear();
    // A control may register others when it is told, so the ids are copied first.
    QStringList ids;
    for (const IBlockable* blockable : _blockables)
        ids << blockable->GetBlockableID();
    ids.removeDuplicates();
    for (const QString& id : ids)
        tell(id);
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
