/*
 * Chooses the address of the coupon service and binds the module that asks it and the redeemer
 * that pays out. The redeemer gets an initialise step, because that is where claims left open are
 * resumed.
 */
#include "rewards/coupons/CouponInstaller.h"

#include "core/configuration/TallowbyConfig.h"
#include "engine/container/Container.h"
#include "rewards/coupons/CouponModule.h"
#include "rewards/coupons/CouponRedeemer.h"

namespace Quillmere {

void installCoupons(Container& game, const QString& gameServerUrl) {
    const QString& makersUrl = game.get<TallowbyConfig>().couponUrl;
    game.value(CouponModule::Settings{makersUrl.isEmpty() ? gameServerUrl : makersUrl});
    game.single<CouponModule>();
    game.single<CouponRedeemer>().initialise(&CouponRedeemer::Initialize);
}

}
