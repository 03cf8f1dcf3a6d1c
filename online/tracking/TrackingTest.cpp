#include "app/testing/TestWorld.h"
#include "core/configuration/TallowbyConfig.h"
#include "core/messages/MessageKeys.h"
#include "devtools/standins/TestAttribution.h"
#include "engine/network/HttpClient.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/ComesTrue.h"
#include "online/testing/ScriptedServer.h"
#include "online/tracking/AttributionTracker.h"
#include "online/tracking/AttributionTracking.h"
#include "online/tracking/SessionTimeLogger.h"
#include "online/tracking/Statistics.h"
#include "rewards/shop/PurchaseTracking.h"

#include <QRegularExpression>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

TEST(TrackingTest, levelsLessonsAndPurchasesCarryTheNumbersOfDeviceAndGame) {
    TestWorld world;
    world.begin();
    TestAttribution service(world.folder);
    const TallowbyConfig maker = TallowbyConfig::read();
    HttpClient http;
    AttributionTracker tracker(service, maker, world.device, http, world.frames.routines());
    const AttributionTracking tracking(world.kingdom, world.messages, tracker);

    world.kingdom.Data().Level = 999;
    world.messages.Broadcast(TutorialEvents::TutorialStepFinished, TutorialData("Lesson"));
    tracker.Track(PurchaseAttributionTrackable{{4.99, "EUR", "t1"}});
    Shop& shop = world.get<Shop>();
    world.frame(0.1); // the store gets ready
    const PurchaseTracking purchases(shop, &tracker);
    shop.OnPayment({.id = "unknown", .transactionId = "t2"});
    shop.OnPayment({.id = shop.ProductInfos().front().ID(), .transactionId = "t3"});

    QStringList lines = QString(world.folder.read(TestAttribution::FileName)).trimmed().split('\n');
    lines.replaceInStrings(QRegularExpression("^\\S+ "), "");
    const QString ids = QString("userID=%1 puregameID=128").arg(TallowbyConfig::UserID(world.device.installationId));
    const QString pureLevel = QString::number(world.kingdom.Data().PureKingdomLevel());
    EXPECT_EQ(lines, QStringList({"session " + ids, "level0 value=" + pureLevel + " " + ids, "tutor0 " + ids,
                                  "purch0 " + ids + " revenue=4.99 currency=EUR transaction=t1",
                                  "purch0 " + ids + " revenue=0 currency= transaction=t3"}));
}

TEST(TrackingTest, theMakersServiceIsToldOnceAndWhatItIsToldIsEscaped) {
    TestServices game;
    ScriptedServer service({{200, ""}});
    const QString address = QString("http://127.0.0.1:%1/").arg(service.serverPort());
    TallowbyConfig maker;
    maker.steamTrackingUrl = address + "live";
    maker.steamTrackingTestUrl = address + "test?unr={0}&ref={1}&spiel={2}&event={3}&value={4}";
    maker.steamTrackingAppId = "fernhallow";
    AttributionService nobody;
    HttpClient http;
    AttributionTracker tracker(nobody, maker, game.device, http, game.frames.routines());
    const CapturedLog log;
    tracker.ToTallowbyURL(true, "level", "{0}&5");

    comesTrue([&log] { return !log.lines.empty(); });
    const std::string asked = QString("/test?unr=%1&ref=tbfhbsteam&spiel=fernhallow&event=level&value=%7B0%7D%265")
                                  .arg(TallowbyConfig::UserID(game.device.installationId))
                                  .toStdString();
    EXPECT_THAT(service.requests, testing::ElementsAre("GET " + asked));
    EXPECT_THAT(log.lines, testing::ElementsAre(
                               testing::AllOf(testing::HasSubstr("Called http"), testing::HasSubstr("successfully"))));
}

TEST(TrackingTest, playTimeCountsNoPauseAndNothingTwice) {
    TestKingdom game;
    const SessionTimeLogger logger(game.kingdom, game.lifecycle);
    for (const double playing : {10, 5}) {
        game.lifecycle.resumed();
        game.pass(playing);
        game.lifecycle.pausing();
        game.pass(100);
    }
    game.lifecycle.pausing();
    EXPECT_NEAR(game.kingdom.Data().UserData.ActivePlayTimeInSeconds, 15, 0.01);
}

TEST(TrackingTest, aStatisticKeepsItsValueAndItsType) {
    QMStatistics statistics;
    statistics.TrackClicks(2);
    statistics.TrackClicks(3);
    EXPECT_EQ(statistics.GetStat<int>("statset_game", "stat_clicks")->Value, 5);
    EXPECT_EQ(statistics.GetStat<float>("statset_game", "stat_clicks"), nullptr);
    EXPECT_EQ(statistics.GetStat<int>("statset_user", "stat_clicks")->Value, 0);
}

}
}
