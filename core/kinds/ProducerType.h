/*
 * Numbers the trades and their variants, and registers them for QML. The last three digits of a
 * variant are the number of its plain trade, so both can be matched by arithmetic.
 */
#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace ProducerTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(ProducerType)

/// The trades of a town. Tutorial variants count from 1000, variants with fewer inputs from 10000.
enum class ProducerType {
    Undefined = 0,
    Farm = 1,
    Mill = 2,
    Bakery = 3,
    Woodcutter = 4,
    Sawmill = 5,
    Mine = 6,
    Smith = 7,
    Well = 8,
    Church = 9,
    Inventor = 10,
    Tavern = 11,
    Casino = 12,
    SheepFarm = 13,
    Bank = 14,
    Medic = 15,
    Alchemist = 16,
    Fisher = 17,
    Tailor = 18,
    Artist = 19,
    // Plain number plus 1000: Farm 1 becomes 1001.
    FarmTutorial = 1001,
    MillTutorial = 1002,
    BakeryTutorial = 1003,
    WoodcutterTutorial = 1004,
    SawmillTutorial = 1005,
    // Plain number plus 10000: Bakery 3 becomes 10003, and 10011 % 1000 gives 11, Tavern.
    BakeryNoInput = 10003,
    InventorWithoutInput = 10010,
    TavernOnlyWineInput = 10011,
    SheepFarmNoInput = 10013,
    BankOnlyLuckInput = 10014,
    MedicOnlyDrunksInput = 10015,
    AlchemistNoInput = 10016,
    ArtistOnlyHealthInput = 10019,
};
Q_ENUM_NS(ProducerType)
}
}
