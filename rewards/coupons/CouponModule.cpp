/*
 * Sends coupon codes to the service and announces the answers. StartCouponChecking runs
 * CheckCoupon, which finds or opens a claim, asks the service and ends with OnChecked.
 * ResumeClaims sends the stored claims through the same ask, one after the other, but without
 * OnChecked. A success goes out through CouponRedeemable, and its claim stays open until a
 * listener closes it.
 */
#include "rewards/coupons/CouponModule.h"

#include "core/configuration/TallowbyConfig.h"
#include "engine/data/GeneralForm.h"
#include "engine/data/MD5Helper.h"
#include "engine/device/Device.h"
#include "engine/device/Log.h"
#include "engine/network/HttpClient.h"

#include <QRegularExpression>
#include <QSysInfo>
#include <QUrl>

namespace Quillmere {

namespace {

constexpr auto couponPath = "/coupon-system/src/compare.php?";

// On Linux productType names the distribution, such as "ubuntu"; kernelType gives "linux" for all
// of them.
QString platformName() {
    const QString product = QSysInfo::productType();
    return QStringList{"android", "ios", "windows", "macos"}.contains(product) ? product : QSysInfo::kernelType();
}

}

CouponModule::CouponModule(const Settings& settings, const TallowbyConfig& config, const Device& device,
                           HttpClient& http, const DataFolder& folder, Routines& routines)
    : _settings(settings), _config(config), _device(device), _http(http), _claims(folder, File), _routines(routines) {}

bool CouponModule::IsWellFormed(const QString& code) {
    // The anchors \A and \z take in the whole text, so even a line break at the end is refused.
    static const QRegularExpression controlPattern(R"(\A[a-zA-Z0-9]{4}-[a-zA-Z0-9]{4}-[a-zA-Z0-9]{4}\z)");
    return controlPattern.match(code).hasMatch();
}

QString CouponModule::RequestFor(const QString& code) const {
    return _settings.url + couponPath + "id=" + QString::number(_config.gameId) + "&os=" + platformName() +
           "&code=" + QUrl::toPercentEncoding(code) +
           "&hash=" + MD5Hash::GenerateString(code + '_' + _config.couponSalt);
}

bool CouponModule::StartCouponChecking(const QString& code) {
    // Resumed claims do not set _checkRoutine and so do not block a new check.
    if (_checkRoutine.running()) return false;
    _checkRoutine = _routines.start(CheckCoupon(code));
    return true;
}

void CouponModule::ResumeClaims() { _routines.start(resume(_claims.all())); }

// The routine holds its own copy of the claims, because ask may close some of them while the loop
// is under way.
Routine CouponModule::resume(OrderedMap<QString, QString> claims) {
    for (const auto& entry : claims)
        co_await ask(entry.first, entry.second);
}

Routine CouponModule::CheckCoupon(QString code) {
    Coupon coupon;
    try {
        const QString claim = claimFor(code);
        coupon = co_await ask(claim, code);
    } catch (const std::exception& error) {
        // The coupon is still empty here, so listeners of OnChecked hear of the failure as an
        // empty State.
        Log::error(QStringLiteral("Coupon Data Error: ") + error.what());
    }
    OnChecked(coupon);
}

QString CouponModule::claimFor(const QString& code) {
    // Typing a code again, even in other case, reuses its open claim, so the service can recognise
    // the repetition.
    for (const auto& [claim, claimed] : _claims.all())
        if (claimed.compare(code, Qt::CaseInsensitive) == 0) return claim;
    return _claims.open(code);
}

/// Asks the coupon service. Neither the query nor the answer is logged, for both hold the code and its hash.
Async<Coupon> CouponModule::ask(QString claim, QString code) {
    HttpClient::Request request{.url = RequestFor(code)};
    request.headers = {{"Idempotency-Key", claim.toUtf8()}, {"Accept-Language", _device.language.bcp47Name().toUtf8()}};
    const Task<HttpClient::Answer> asked = _http.ask(request);
    const HttpClient::Answer answer = co_await asked;
    if (!answer.ok()) {
        Log::info(_settings.url + couponPath);
        Log::info("Coupon Data Error: " + answer.error);
        // No claim is closed after a failed request, so the code can be asked for again later.
        co_return Coupon();
    }

    Coupon coupon;
    // An unreadable body leaves State empty, which also keeps the claim open.
    guarded([&] { coupon = fromJson<Coupon>(answer.body); });
    Log::info("Coupon state: " + coupon.State);
    if (coupon.State == "success") CouponRedeemable(claim, coupon.Package);
    // These answers bring no package, so there is nothing left to save for the claim.
    if (coupon.State == "warning" || coupon.State == "error") CloseClaim(claim);
    co_return coupon;
}

}
