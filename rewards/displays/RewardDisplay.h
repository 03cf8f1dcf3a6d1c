#pragma once

#include "core/configuration/RewardConfig.h"

#include <QVariantList>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {

class CurrencyFormattingService;

/// One kind of thing in a reward, for looks.
struct RewardDisplay {
    Q_GADGET
    QML_ANONYMOUS
    Q_PROPERTY(QString icon MEMBER icon)
    Q_PROPERTY(QString nameKey MEMBER nameKey)
    /// Empty for a single one.
    Q_PROPERTY(QString amount MEMBER amount)
    Q_PROPERTY(double count MEMBER count)
    Q_PROPERTY(Quillmere::RewardType type MEMBER type)
public:
    QString icon;
    QString nameKey;
    QString amount;
    double count = 0;
    RewardType type = RewardType::Unset;

    /// All that the reward holds.
    static QVariantList Of(const RewardConfig& reward, const CurrencyFormattingService& format);
};

}
