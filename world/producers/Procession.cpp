/*
 * Packs the copies into the byte table from which Qt Quick 3D draws the instances; markDirty()
 * makes it fetch the table again.
 */
#include "world/producers/Procession.h"

namespace Quillmere {

void Procession::show(const std::vector<Copy>& copies) {
    // Nothing after nothing is no change, so the table is not marked.
    if (copies.empty() && _table.isEmpty()) return;
    _table.clear();
    for (const auto& [place, rotation, scale] : copies) {
        const auto entry = calculateTableEntry(place, {scale, scale, scale}, rotation, Qt::white);
        _table.append(reinterpret_cast<const char*>(&entry), sizeof entry);
    }
    markDirty();
}

QByteArray Procession::getInstanceBuffer(int* count) {
    if (count) *count = size();
    return _table;
}

}
