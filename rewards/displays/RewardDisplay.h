#pragma once

#include "core/configuration/RewardConfig.h"

#include <QVariantList>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {

class CurrencyFormattingService;

/// One part of a reward, for looks.
struct RewardDisplay {
    Q_GADGET
    QML_ANONYMOUS
    Q_PROPERTY(QString icon MEMBER icon)
    /// Ids of one or two portraits, which are shown in place of the icon where there is room.
    Q_PROPERTY(QStringList portraits MEMBER portraits)
    Q_PROPERTY(QString nameKey MEMBER nameKey)
    /// The amount as text; empty for a single one.
    Q_PROPERTY(QString amount MEMBER amount)
    Q_PROPERTY(double count MEMBER count)
    Q_PROPERTY(Quillmere::RewardType type MEMBER type)
public:
    QString icon;
    QString nameKey;
    QString amount;
    double count = 0;
    /// Unset for a package and for portraits.
    RewardType type = RewardType::Unset;
    QStringList portraits = {};

    /// All that the reward holds: its amounts, then its packages, then its portraits.
    static QVariantList Of(const RewardConfig& reward, const CurrencyFormattingService& format);
};

}
