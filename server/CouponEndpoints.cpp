#include "core/configuration/TallowbyConfig.h"
#include "engine/data/MD5Helper.h"
#include "server/Endpoint.h"

#include <QJsonDocument>
#include <QUuid>

namespace Quillmere {

namespace {

const QJsonObject& couponBook() {
    static const QJsonObject book = QJsonDocument::fromJson(ShippedFolder().read("coupons.json")).object();
    return book;
}

bool isSignedByTheGame(const Call& call) {
    static const TallowbyConfig maker = TallowbyConfig::read();
    return call.parameter("id").toInt() == maker.gameId &&
           call.parameter("hash") == MD5Hash::GenerateString(call.parameter("code") + '_' + maker.couponSalt);
}

/// Claims the code for this request, and returns whether it succeeded. A game that lost the answer repeats the request
/// under the same idempotency key, and succeeds again.
bool claimCoupon(const Call& call, const QString& code) {
    QString claim = call.header("Idempotency-Key").left(64);
    if (claim.isEmpty()) claim = QUuid::createUuid().toString();
    call.server.database.run("INSERT OR IGNORE INTO coupons (code, claim) VALUES (?, ?)", {code, claim});
    return !call.server.database.run("SELECT 1 FROM coupons WHERE code = ? AND claim = ?", {code, claim}).isEmpty();
}

QByteArray compareCoupon(const Call& call) {
    const QString code = call.parameter("code").toUpper(), language = call.header("Accept-Language").left(2);
    const QJsonObject values{{"OS", call.parameter("os")},
                             {"Code", code},
                             {"Hash", call.parameter("hash")},
                             {"Lang", language},
                             {"ID", call.parameter("id").toInt()}};
    const auto answer = [&](const QString& state, const QJsonObject& package = {}) {
        const QJsonObject messages = couponBook()["messages"][state].toObject();
        const QString message = messages[language].toString(messages["en"].toString());
        return QJsonDocument({{"State", state}, {"Message", message}, {"Package", package}, {"Values", values}})
            .toJson(QJsonDocument::Compact);
    };

    const QJsonObject package = couponBook()["codes"][code].toObject();
    if (package.isEmpty() || !isSignedByTheGame(call)) return answer("error");
    return claimCoupon(call, code) ? answer("success", package) : answer("warning");
}

constexpr Endpoint couponRows[] = {
    {"GET", "/coupon-system/src/compare.php", Caller::Anyone, compareCoupon},
};

}

std::span<const Endpoint> couponEndpoints() { return couponRows; }

}
