/*
 * Looks up the sprite for the image key once in Construct and again at each change of the key.
 */
#include "online/alias/PortraitSource.h"

#include "online/alias/PortraitDatabase.h"

namespace Quillmere {

void PortraitSource::Construct(const PortraitDatabase& portraits) {
    const auto find = [this, &portraits] {
        const PortraitData* portrait = portraits.Find(_imageKey);
        _sprite = portrait ? portrait->Sprite() : QUrl();
        emit spriteChanged();
    };
    connect(this, &PortraitSource::imageKeyChanged, find);
    // Covers a key that was set before the connection existed.
    find();
}

}
