#pragma once

#include "core/seasons/WonderSeasonConfig.h"

#include <QVariantList>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {

/// One line of a reward: an amount of something, or a portrait.
struct WonderBonusRewardDescription {
    Q_GADGET
    QML_ANONYMOUS
    Q_PROPERTY(QString icon MEMBER icon)
    Q_PROPERTY(QString portrait MEMBER portrait)
    Q_PROPERTY(QString key MEMBER key)
    Q_PROPERTY(QString amount MEMBER amount)
public:
    QString icon, portrait;
    /// The key of a text with a placeholder for the amount.
    QString key;
    QString amount;
};

/// The reward of a range of ranks, for looks.
struct WonderRewardEntry {
    Q_GADGET
    QML_ANONYMOUS
    Q_PROPERTY(QString ranks MEMBER ranks)
    /// The index of its RankColours.
    Q_PROPERTY(int colours MEMBER colours)
    Q_PROPERTY(QVariantList lines MEMBER lines)
    /// PaymentPackages.
    Q_PROPERTY(QVariantList packages MEMBER packages)
public:
    QString ranks;
    int colours = 0;
    QVariantList lines, packages;

    /// `index` is the position in the grade's list.
    static WonderRewardEntry Of(const WonderRewardConfig& config, int index);
};

}
