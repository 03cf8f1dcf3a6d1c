/*
 * Binds the store, its catalogue and the shop to the application, and the granting, tracking and
 * purchase popup to a game.
 */
#include "rewards/shop/ShopInstaller.h"

#include "engine/container/Container.h"
#include "rewards/shop/GrantPurchase.h"
#include "rewards/shop/PackageGranter.h"
#include "rewards/shop/PurchaseTracking.h"
#include "rewards/shop/Shop.h"
#include "rewards/shop/TrialStore.h"

namespace Quillmere {

void installStore(Container& application) {
    application.function<Catalogue>([](Container&) { return std::make_unique<Catalogue>(Catalogue::read()); });
    // Requests for Store and for TrialStore reach the same instance, and so the same open
    // payments.
    application.single<TrialStore>().as<Store>();
    application.single<Shop>().eager();
}

void installShop(Container& game) {
    game.single<Transactions>();
    game.single<PackageGranter>();
    game.single<GrantPurchase>().initialise(&GrantPurchase::GrantOpenPayments);
    game.single<PurchaseTracking>().eager();
    game.single<TrialPurchase::Presenter>().eager();
}

}
