#include "app/testing/TestTownView.h"
#include "core/configuration/TallowbyConfig.h"
#include "engine/data/MD5Helper.h"
#include "engine/network/HttpClient.h"
#include "engine/testing/CapturedLog.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "rewards/coupons/CouponInstaller.h"
#include "rewards/coupons/CouponModule.h"
#include "rewards/coupons/CouponRedeemer.h"
#include "rewards/coupons/CouponWindow.h"
#include "server/GameServer.h"
#include "state/saving/LocalData.h"

#include <gmock/gmock.h>

namespace Quillmere {

namespace {

using testing::Contains;
using testing::HasSubstr;
using testing::Not;

constexpr auto diamondCode = "FERN-HALL-OW01";

struct CouponGame : TestTownView {
    CouponGame(const GameServer& server, const LocalData& document = {}, const QByteArray& openClaims = {})
        : TestTownView(QLocale::English, document) {
        if (!openClaims.isEmpty()) folder.write(CouponModule::File, openClaims);
        useShippedContent();
        services.single<HttpClient>();
        installCoupons(services, QStringLiteral("http://127.0.0.1:%1").arg(server.port()));
        open("GrasSettingTown1");
    }

    Coupon check(const QString& code) {
        std::optional<Coupon> answer;
        const auto listening = get<CouponModule>().OnChecked.subscribe([&](const Coupon& coupon) { answer = coupon; });
        get<CouponModule>().StartCouponChecking(code);
        runUntil([&] { return answer.has_value(); });
        return answer.value_or(Coupon());
    }

    double diamonds() { return kingdom.Data().HardCurrencyStock; }
    QByteArray openClaims() { return folder.read(CouponModule::File); }
    bool hasOpenClaim() { return openClaims().contains(diamondCode); }
};

struct CouponsTest : testing::Test {
    static GameServer::Settings settingsIn(const TemporaryFolder& folder) {
        GameServer::Settings settings;
        settings.folder = folder.path("server");
        settings.port = 0;
        return settings;
    }

    CapturedLog log;
    TemporaryFolder folder;
    GameServer server{settingsIn(folder)};
    CouponGame game{server};
    const double before = game.diamonds();
};

TEST_F(CouponsTest, aCodeIsGoodOnceAndStaysOutOfTheLog) {
    EXPECT_EQ(game.check("fern-hall-ow01").State, "success");
    EXPECT_EQ(game.check(diamondCode).State, "warning");
    EXPECT_EQ(game.check("ABCD-1234-EFGH").State, "error");
    game.get<TallowbyConfig>().couponSalt = "another";
    EXPECT_EQ(game.check("KING-FORA-DAY1").State, "error");
    EXPECT_EQ(game.diamonds(), before + 250);
    EXPECT_THAT(log.lines, Not(Contains(HasSubstr("OW01"))));
}

TEST_F(CouponsTest, aCouponIsGrantedExactlyOnceWhereverTheGameEnds) {
    const LocalData beforeAnswer = game.save();
    game.backend.failure = RequestError("no connection");
    ASSERT_EQ(game.check(diamondCode).State, "success");
    ASSERT_TRUE(game.hasOpenClaim());
    for (const LocalData& document : {beforeAnswer, game.save()}) {
        CouponGame next(server, document, game.openClaims());
        ASSERT_TRUE(next.runUntil([&] { return !next.hasOpenClaim(); }));
        EXPECT_EQ(next.diamonds(), before + 250);
    }
}

TEST_F(CouponsTest, packagesAreRoundedAndChecked) {
    const auto& redeemer = game.get<CouponRedeemer>();
    redeemer.RedeemCouponPackage({{"Unicorn", 1}, {"Premium", 1.5}, {"DailyBonusCard", 2.5}, {"HardCurrency", -5}});
    redeemer.RedeemCouponPackage({{"DailyBonusCard", 3.5}, {"HardCurrency", 1e300}, {"Premium", std::nan("")}});
    EXPECT_FLOAT_EQ(game.get<PremiumTimeService>().BonusDuration(), 129600);
    EXPECT_EQ(game.dailyBonus.Data().BoughtDailyBonusCards().size(), 2 + 4);
    EXPECT_EQ(game.diamonds(), before);
    EXPECT_THAT(log.lines, Contains("info: Not Redeeming Unicorn"));
}

TEST_F(CouponsTest, theWindowSendsOnlyWellFormedCodesAndOneAtATime) {
    game.get<TallowbyConfig>().supportUrl = "https://support.example/";
    game.frame(0.01);
    game.add<CouponRedeemButton>("CouponRedeemButton {}").open();
    auto& window = *findBelow<CouponWindow>(&game.stage.root());
    for (const char* code : {"abcd1234EFGH", "abc-1234-EFGH", "abcd-1234-EFGH ", "abcd-1234-EFGH\n"}) {
        window.CheckCode(code);
        EXPECT_EQ(window.property("sendable"), false) << code;
    }
    window.CheckCode("abcd-1234-EFGH");
    window.send();
    window.send();
    EXPECT_EQ(window.property("message"), "Currently checking.");
    ASSERT_TRUE(game.runUntil([&] { return window.property("offersReport").toBool(); }));
    EXPECT_THAT(window.property("message").toString().toStdString(),
                HasSubstr("\nWould you like to send an error report?"));

    const QString user = QString::number(TallowbyConfig::UserID(game.device.installationId));
    const QString address = game.get<CouponRedeemer>().TicketAddress();
    EXPECT_THAT(address.toStdString(), HasSubstr(("&game=128&server=1&user=" + user +
                                                  "&hash=" + MD5Hash::GenerateString("000000EN" + user + "1281"))
                                                     .toStdString()));
    EXPECT_FALSE(address.contains(' '));
}

}

}
