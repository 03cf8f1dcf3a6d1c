/*
 * Numbers the goods without gaps from 0 to 19 and registers them for QML.
 */
#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace ProductTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(ProductType)

/// The goods that producers make and consume.
enum class ProductType {
    // Zero is a real product here, so a zero-initialised value means Wheat and not "none".
    Wheat = 0,
    Flour = 1,
    BakeryProduct = 2,
    Log = 3,
    Plank = 4,
    Iron = 5,
    Tools = 6,
    Inventions = 7,
    WaterBuckets = 8,
    Wine = 9,
    Drunks = 10,
    Luck = 11,
    Potions = 12,
    Fish = 13,
    Health = 14,
    RowBoat = 15,
    Whool = 16,
    Clothes = 17,
    Artworks = 18,
    Wealth = 19,
};
Q_ENUM_NS(ProductType)
}
}
