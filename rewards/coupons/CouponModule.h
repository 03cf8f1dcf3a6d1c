#pragma once

#include "core/modules/ModuleManager.h"
#include "engine/data/Describe.h"
#include "engine/events/Event.h"
#include "rewards/shop/Transactions.h"

namespace Quillmere {

class HttpClient;
struct Device;
struct TallowbyConfig;

/// What the coupon service answers.
struct Coupon {
    /// "success", "warning" or "error"; empty when no answer could be read.
    QString State;
    QString Message;
    /// Amounts, by the name of their kind.
    OrderedMap<QString, double> Package;

    DESCRIBE(State, Message, Package)
};

/// Has the coupon service check codes.
///
/// Each try is a claim with an id of its own, which is kept on the disk until its package is saved. The service answers
/// the same claim with the same package again, so a game that ends on the way loses nothing.
class CouponModule : public IModule {
public:
    static constexpr auto File = "open-coupons.json";

    struct Settings {
        /// Of the service, without a path.
        QString url;
    };

    CouponModule(const Settings& settings, const TallowbyConfig& config, const Device& device, HttpClient& http,
                 const DataFolder& folder, Routines& routines);

    /// Three groups of four letters or digits, joined by hyphens.
    static bool IsWellFormed(const QString& code);
    QString RequestFor(const QString& code) const;

    /// False, and nothing is sent, while another check runs.
    bool StartCouponChecking(const QString& code);
    /// Asks again for the claims that an earlier run left open.
    void ResumeClaims();
    /// The package of this claim is saved.
    void CloseClaim(const QString& claim) { _claims.close(claim); }

    /// The claim and its package.
    Event<const QString&, const OrderedMap<QString, double>&> CouponRedeemable;
    /// The end of every check that was started.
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
