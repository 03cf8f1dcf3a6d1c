/*
 * Offers one call per destination, so that a button needs to know neither stacks nor view kinds.
 */
#pragma once

#include "ui/views/ViewKind.h"

namespace Quillmere {

class ViewService;

/// Opens full-screen views for buttons elsewhere in the game.
class NavigationService {
public:
    explicit NavigationService(ViewService& views) : _views(views) {}

    void OpenShop();
    // Like its three siblings, this opens the shop first and then replaces the present tab.
    void OpenShopWithInventoryTab() { openShopWith(ViewKind::ShopInventoryTab); }
    void OpenShopWithDiamondTab() { openShopWith(ViewKind::ShopDiamandsTab); }
    void OpenShopWithPremiumTab() { openShopWith(ViewKind::ShopPremiumTab); }
    void OpenShopWithDailyBonusCardsTab() { openShopWith(ViewKind::ShopDailyBonusTab); }
    void OpenSettings();
    void OpenAccount();

private:
    void openShopWith(ViewKind tab);

    // Held by reference, so it must outlive this object.
    ViewService& _views;
};

}
