#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace PaymentPackageNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(PaymentPackage)

/// The packages that the shop sells for real money, in the order of its shelves.
enum class PaymentPackage {
    Unset = -1,
    DiamondStarter = 199,
    DiamondTiny = 100,
    DiamondSmall = 101,
    DiamondMedium = 102,
    DiamondLarge = 103,
    DiamondGigantic = 104,
    DailyBonusCardsSmall = 200,
    DailyBonusCardsMedium = 201,
    DailyBonusCardsLarge = 202,
    PremiumSmall = 300,
    PremiumMedium = 301,
    PremiumForever = 399,
};
Q_ENUM_NS(PaymentPackage)
}
}
