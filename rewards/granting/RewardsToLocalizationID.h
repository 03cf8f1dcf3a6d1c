#pragma once

#include "core/kinds/PaymentPackage.h"
#include "rewards/displays/RewardTemplate.h"

#include <QMap>

/// The keys of the texts that describe a part of a reward, with "{0}" for its amount.
namespace Quillmere::RewardsToLocalizationID {

inline const QString& RewardTypeToID(RewardType type) { return RewardTemplate::Of(type).LocalizationID; }

inline const QMap<QString, QString> ProfileImageIDToID = {
    {"profil-kreis-21", "reward.profil-kreis-21"},
    {"profil-kreis-22", "reward.profil-kreis-22"},
};

/// The text keys of packages are empty, for packages are shown as tiles of the shop.
inline const QMap<PaymentPackage, QString> PaymentPackageToID = {{PaymentPackage::DiamondTiny, ""}};

}
