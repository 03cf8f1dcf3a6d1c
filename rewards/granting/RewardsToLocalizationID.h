#pragma once

#include "core/kinds/PaymentPackage.h"
#include "core/kinds/RewardType.h"

#include <QMap>

/// The keys of the texts that describe a part of a reward, with "{0}" for its amount.
namespace Quillmere::RewardsToLocalizationID {

inline const QMap<RewardType, QString> RewardTypeToID = {
    {RewardType::AdditionalBossTownHours, "reward.bossTownTime"},
    {RewardType::BuildingMaterial, "reward.buildingMaterial"},
    {RewardType::Diamonds, "reward.diamonds"},
    {RewardType::EventfulDays, "reward.eventfulDays"},
    {RewardType::PremiumTime, "reward.premiumTime"},
    {RewardType::ProducerCardFragment, "reward.producerCardFragment"},
    {RewardType::RegionTimeWarp, "reward.regionTimeWarp"},
    {RewardType::RetrainWorkers, "reward.retrainWorkers"},
    {RewardType::TownTimeWarp, "reward.townTimeWarp"},
};

inline const QMap<QString, QString> ProfileImageIDToID = {
    {"profil-kreis-21", "reward.profil-kreis-21"},
    {"profil-kreis-22", "reward.profil-kreis-22"},
};

/// Packages are shown as the shop's tiles, and have no text.
inline const QMap<PaymentPackage, QString> PaymentPackageToID = {{PaymentPackage::DiamondTiny, ""}};

}
