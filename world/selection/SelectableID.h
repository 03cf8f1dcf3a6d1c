#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace SelectableIDNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(SelectableID)

/// The objects that can be selected in the world. Saved games contain these names.
/// A building is selected by the name of its `ProducerType`, so a new trade needs no entry.
enum class SelectableID {
    Unset = 0,
    RegionTown = 1,
    TownHall = 2,
    WorkerBuilding = 3,
    Farm = 4,
    Mill = 5,
    Bakery = 6,
    Woodcutter = 7,
    Sawmill = 8,
    Mine = 9,
    Smith = 10,
    Well = 11,
    Church = 12,
    Inventor = 13,
    Tavern = 14,
    Casino = 15,
    Fisher = 16,
    Artist = 17,
    Bank = 18,
    Alchemist = 19,
    Medic = 20,
    Sheepfarm = 21,
    Tailor = 22,
    DragonIslandTeaser = 10000,
    IslandSettingTeaser = 10001,
};
Q_ENUM_NS(SelectableID)
}
}
