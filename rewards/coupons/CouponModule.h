#pragma once

#include "core/modules/ModuleManager.h"
#include "engine/data/Describe.h"
#include "engine/events/Event.h"
#include "rewards/shop/Transactions.h"

namespace Quillmere {

class HttpClient;
struct Device;
struct TallowbyConfig;

/// The answer of the coupon service.
struct Coupon {
    /// "success", "warning" or "error"; empty when no answer could be read.
    QString State;
    QString Message;
    /// Amounts, by the name of their kind.
    OrderedMap<QString, double> Package;

    DESCRIBE(State, Message, Package)
};

/// Checks codes at the coupon service.
///
/// Each try is a claim with an id of its own, which is kept on the disk until its package is saved. The service answers
/// the same claim with the same package again, so nothing is lost when the game ends in between.
class CouponModule : public IModule {
public:
    static constexpr auto File = "open-coupons.json";

    struct Settings {
        /// The address of the service, without a path.
        QString url;
    };

    CouponModule(const Settings& settings, const TallowbyConfig& config, const Device& device, HttpClient& http,
                 const DataFolder& folder, Routines& routines);

    /// Whether the code consists of three groups of four letters or digits, joined by hyphens.
    static bool IsWellFormed(const QString& code);
    QString RequestFor(const QString& code) const;

    /// Sends a code to the service. Returns false, and sends nothing, while another check is running.
    bool StartCouponChecking(const QString& code);
    /// Asks again for the claims that an earlier run left open.
    void ResumeClaims();
    /// Call this when the package of the claim has been saved.
    void CloseClaim(const QString& claim) { _claims.close(claim); }

    /// Raised with a successful claim and its package.
    Event<const QString&, const OrderedMap<QString, double>&> CouponRedeemable;
    /// Raised at the end of every check.
    Event<const Coupon&> OnChecked;
    Event<> OnOpenCouponWindow, OnCloseCouponWindow;

private:
    Routine CheckCoupon(QString code);
    Routine resume(OrderedMap<QString, QString> claims);
    Async<Coupon> ask(QString claim, QString code);
    QString claimFor(const QString& code);

    const Settings& _settings;
    const TallowbyConfig& _config;
    const Device& _device;
    HttpClient& _http;
    OpenTransactions _claims;
    RoutineOwner _routines;
    RoutineHandle _checkRoutine;
};

}
