/*
 * Reads the shipped portraits from JSON and searches them one after the other, by a single id or
 * by a list.
 */
#include "online/alias/PortraitDatabase.h"

#include "engine/data/GeneralForm.h"
#include "engine/storage/Folder.h"

#include <algorithm>

namespace Quillmere {

PortraitDatabase PortraitDatabase::read() { return fromJson<PortraitDatabase>(ShippedFolder().read("portraits.json")); }

const PortraitData* PortraitDatabase::Find(const QString& id) const {
    const auto found = std::ranges::find_if(
        Portraits, [&](const PortraitData& portrait) { return portrait.Id.compare(id, Qt::CaseInsensitive) == 0; });
    // The result points into Portraits, so it holds only while that vector is neither changed nor
    // destroyed.
    return found == Portraits.end() ? nullptr : &*found;
}

std::vector<PortraitData> PortraitDatabase::GetDataOf(const QStringList& iDs) const {
    std::vector<PortraitData> found;
    // Unlike Find, this comparison respects the letter case.
    std::ranges::copy_if(Portraits, std::back_inserter(found),
                         [&](const PortraitData& portrait) { return iDs.contains(portrait.Id); });
    return found;
}

}
