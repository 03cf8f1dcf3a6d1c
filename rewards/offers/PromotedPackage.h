/*
 * Picks the package to recommend from the player's purchase record and offers it to QML as a
 * property.
 */
#pragma once

#include "core/kinds/PaymentPackage.h"
#include "engine/scene/Component.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

/// The package that the shop recommends: the one for beginners until it is bought.
class PromotedPackage : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::PaymentPackage paymentPackage MEMBER _package NOTIFY chosen)
public:
    // The choice is made here only, so a starter pack bought later does not change the package of
    // a component that already exists.
    void Construct(KingdomDataRepository& kingdom) {
        const bool isBeginner = !kingdom.Data().UserData.StarterPackPurchased;
        _package = isBeginner ? PaymentPackage::DiamondStarter : PaymentPackage::DiamondSmall;
        emit chosen();
    }

signals:
    void chosen();

protected:
    INJECT(PromotedPackage)

private:
    // Stays unset until Construct() has chosen.
    PaymentPackage _package = PaymentPackage::Unset;
};

}
