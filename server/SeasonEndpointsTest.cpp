/*
 * Runs a real game server in a temporary folder and checks its season endpoints through the same
 * calls that a game makes. Each test gets its own server, whose clock it can move, and two
 * players: ann, an ordinary one, and admin, an operator who may write seasons. The tests push
 * seasons, give scores and read them back, and compare refusals as text. The last test needs no
 * server and checks only the shipped season configurations.
 */
#include "core/seasons/WonderSeasonConfig.h"
#include "engine/data/GeneralForm.h"
#include "engine/testing/CapturedLog.h"
#include "online/testing/SeasonPlayer.h"
#include "server/Endpoint.h"
#include "server/GameServer.h"
#include "server/ShippedSeasons.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

struct SeasonEndpointsTest : testing::Test {
    static constexpr double day = 86'400;

    // All members are built by now, so the server runs and admin has an id. Without this step the
    // server would refuse the seasons that admin pushes.
    SeasonEndpointsTest() { server.nameOperator(admin.id); }

    /// The status and the text of the error, or nothing when the call succeeds.
    static std::string refusalOf(const std::function<void()>& call) try {
        // An error with a code is returned as that number, such as "403", and one without a code
        // as its message. Exceptions of another type pass through and fail the test.
        call();
        return {};
    } catch (const RequestError& error) {
        return error.responsCode ? std::to_string(error.responsCode) : error.message.toStdString();
    }
    // Gives 7 points for season 1 on each call, so a score of 14 means that exactly two calls have
    // counted.
    void giveWithKey(const QByteArray& key) {
        ann.run(ann.get<RequestHandler>().ExecutePostCall<BaseResponse>(
            "/user/addSeasonScore", {}, R"({"seasonID":1,"score":7})", RequestHandler::Player,
            {{"Idempotency-Key", key}}));
    }
    // Both texts go into the JSON as they are, so they must not contain quotes or backslashes.
    void name(SeasonPlayer& player, const QString& name, const QString& picture = {}) {
        player.run(player.get<RequestHandler>().ExecutePostCall<BaseResponse>(
            "/user/update", {}, QString(R"({"name":"%1","imageURL":"%2","level":4})").arg(name, picture),
            RequestHandler::Player));
    }
    Rank rankOf(SeasonPlayer& player) { return *player.run(player.seasons().GetRank(1)).rank; }
    std::string page(int from, int count) {
        return ann.run(ann.seasons().GetRanks(1, from, count)).ToString().toStdString();
    }

    // Members are built in this order and destroyed in reverse: the log and the folder outlive the
    // server, and the server outlives its players.
    CapturedLog log;
    TemporaryFolder folder;
    /// How far the server's clock is ahead, in seconds.
    double ahead = 0;
    // The clock reads `ahead` anew at each call, so a test moves the server's time just by
    // assigning to it.
    GameServer server{{.folder = folder.path("server"),
                       .now = [this] { return QDateTime::currentDateTimeUtc().addSecs(qint64(ahead)); }}};
    SeasonPlayer admin{server.port()}, ann{server.port()};
};

TEST_F(SeasonEndpointsTest, aNewServerHasAFinishedSeasonAndARunningOneOfWholeDays) {
    const Season running = ann.current();
    const double today = double(QDateTime::currentDateTimeUtc().date().startOfDay(Qt::UTC).toMSecsSinceEpoch());
    EXPECT_EQ(running.seasonID, 1);
    EXPECT_EQ(running.seasonStart, today);
    // The end is the last millisecond of the 14th day: 14 * 86,400 * 1000 - 1 = 1,209,599,999 ms
    // after the start.
    EXPECT_EQ(running.seasonEnd, today + 14 * day * 1000 - 1);
    EXPECT_EQ(ann.run(ann.seasons().GetSeason(0)).seasons->at(0).seasonEnd, today - 1);
    EXPECT_TRUE(ann.run(ann.seasons().GetSeason(2)).seasons->empty());
    EXPECT_EQ(ann.run(ann.seasons().GetAllSeasons(1539129600000)).seasons->size(), 2u);
    // The finished season ended one millisecond before today, so only the running one is left.
    EXPECT_EQ(ann.run(ann.seasons().GetAllSeasons(today)).seasons->size(), 1u);
}

TEST_F(SeasonEndpointsTest, afterALongSilenceTheNextSeasonHasTheNextID) {
    admin.push(0, -300 * day, -290 * day);
    admin.push(1, -200 * day, -190 * day);
    const Season next = ann.current();
    EXPECT_EQ(next.seasonID, 2);
    // A season of 14 whole days that began today has more than 13 days left, so a bound of 12
    // doesn't depend on the time of day.
    EXPECT_GT(next.seasonEnd, double(QDateTime::currentMSecsSinceEpoch()) + 12 * day * 1000);
}

TEST_F(SeasonEndpointsTest, betweenTwoSeasonsTheLastOneIsCurrentAndTakesNothing) {
    admin.push(2, day, 2 * day);
    EXPECT_EQ(ann.current().seasonID, 1);
    // Season 1 is now over and season 2 begins only tomorrow, so no season runs. Season 3 doesn't
    // exist and gets the same refusal.
    admin.push(1, -day, -1);
    EXPECT_EQ(ann.current().seasonID, 1);
    for (const int season : {1, 2, 3})
        EXPECT_EQ(refusalOf([&] { ann.give(5, season); }), "This season is not running.");
}

TEST_F(SeasonEndpointsTest, scoresAddUpWithinTheirBounds) {
    ann.current();
    ann.give(5);
    ann.give(7);
    EXPECT_EQ(refusalOf([&] { ann.give(0); }), "A score must be above 0.");
    // 12 + 2,147,483,647 doesn't fit into an int. The call is refused as a whole, so the score
    // stays at 12.
    EXPECT_EQ(refusalOf([&] { ann.give(std::numeric_limits<int>::max()); }), "The score can't rise any further.");
    EXPECT_EQ(ann.current().seasonScore, 12);
    EXPECT_EQ(admin.current().seasonScore, 0);
}

TEST_F(SeasonEndpointsTest, aRepeatedDonationCountsOnceEvenAfterItsSeason) {
    ann.current();
    // The first "a" and the only "b" count, the two repeats don't: 7 + 7 = 14.
    for (const char* key : {"a", "a", "b", "a"})
        giveWithKey(key);
    admin.push(1, -day, -1);
    // A new donation would be refused now that the season is over. A repeated one must still
    // succeed, for the game may have missed the first answer.
    EXPECT_EQ(refusalOf([&] { giveWithKey("b"); }), "");
    EXPECT_EQ(rankOf(ann).score, 14);
}

TEST_F(SeasonEndpointsTest, aRepeatedDonationCountsOnceInItsWholeSeason) {
    ann.current();
    giveWithKey("a");
    // Ten days later the same season of 14 days still runs, so the key "a" must still be known. If
    // it were forgotten, the score would be 21.
    ahead = 10 * day;
    giveWithKey("b");
    giveWithKey("a");
    EXPECT_EQ(rankOf(ann).score, 14);
}

TEST_F(SeasonEndpointsTest, aClockThatWasWrongForAWhileStopsNoSeason) {
    const Season running = ann.current();
    // The wrong clock makes the server start a season 2 a year ahead. Once the clock is right
    // again, season 1 must be current with its old end.
    ahead = 365 * day;
    EXPECT_EQ(ann.current().seasonID, 2);
    ahead = 0;
    EXPECT_EQ(ann.current().seasonEnd, running.seasonEnd);
    ahead = 20 * day;
    const Season next = ann.current();
    EXPECT_EQ(next.seasonID, 2);
    // Season 1 ends after day 14 and the clock stands at day 20, so season 2 must begin within 7
    // days of that end and not a year later.
    EXPECT_LT(next.seasonStart, running.seasonEnd + 7 * day * 1000);
    ann.give(5, 2);
    // A clock that is a year behind must not cost the score or move the end of the season that has
    // begun.
    ahead = -365 * day;
    ann.current();
    ahead = 20 * day;
    EXPECT_EQ(ann.current().seasonScore, 5);
    EXPECT_EQ(ann.current().seasonEnd, next.seasonEnd);
}

TEST_F(SeasonEndpointsTest, ofEqualScoresTheFirstToReachItLeads) {
    SeasonPlayer bob(server.port());
    const QString wheelName = "account.wheel.names.1;account.wheel.surnames.2";
    name(ann, wheelName, "profil-kreis-2");
    // This name and picture are free text, and the ranking shows both as empty. The values of ann
    // come through unchanged.
    name(bob, "Buy gold here", "https://example.org/spy.png");
    ann.current();
    ann.give(5);
    bob.give(10);
    // Both have 10 points now, but bob reached them with one gift before ann's second, so he has
    // rank 0.
    ann.give(5);
    EXPECT_EQ(page(0, 20), "Rank - name  - imageURL  - score 10 - level 4 - rank 0\n"
                           "Rank - name " +
                               wheelName.toStdString() + " - imageURL profil-kreis-2 - score 10 - level 4 - rank 1\n");
    EXPECT_EQ(rankOf(bob).rank, 0);
    EXPECT_EQ(rankOf(ann).rank, 1);
    // Without a score, admin ranks behind the two players who have one.
    EXPECT_EQ(rankOf(admin).rank, 2);
    // With 11 points ann takes the lead, so the page of one entry from rank 1 holds bob.
    ann.give(1);
    EXPECT_THAT(page(1, 1), testing::HasSubstr("name  - imageURL  - score 10 - level 4 - rank 1"));
    EXPECT_EQ(page(2, 20), "");
    EXPECT_EQ(refusalOf([&] { page(-1, 20); }), "400");
}

TEST_F(SeasonEndpointsTest, onlyOperatorsWriteSeasonsAndOnlySoundOnes) {
    EXPECT_EQ(refusalOf([&] { ann.push(5, 0, day); }), "403");
    EXPECT_EQ(refusalOf([&] { ann.run(ann.seasons().AddSeason(5, 1, 2, "{}")); }), "403");
    EXPECT_EQ(refusalOf([&] { admin.push(-1, 0, day); }), "400");
    EXPECT_EQ(refusalOf([&] { admin.push(5, 0, 1e300); }), "400");
    EXPECT_EQ(refusalOf([&] { admin.push(5, day, 0); }), "A season must end after it starts.");
    // The text comes from the JSON parser, so the test asks only that there is a refusal.
    EXPECT_NE(refusalOf([&] { admin.push(5, 0, day, "[oops"); }), "");
    EXPECT_EQ(refusalOf([&] { admin.push(5, 0, day, R"({"_grades":[]})"); }), "The first grade must need no material.");
    EXPECT_EQ(refusalOf([&] { admin.run(admin.seasons().AddSeason(5, 1, 2, "{}")); }), "");
    // AddSeason() refuses an id that exists, whereas the other tests use push() to change the
    // times of season 1.
    EXPECT_EQ(refusalOf([&] { admin.run(admin.seasons().AddSeason(5, 1, 2, "{}")); }),
              "There is a season with this id already.");
    EXPECT_EQ(ann.current().seasonID, 1);
}

TEST(ShippedSeasonsTest, everyGradePaysAndTheTopNeedsNoVIPLevel) {
    // This makes 560, with which each of the eight seasons must reach grade 10.
    constexpr double mostInASeason = 14 * 2 * 20;
    for (int id = 0; id < 8; ++id) {
        const auto season = fromJson<WonderSeasonConfig>(shippedSeason(id).toUtf8());
        EXPECT_EQ(season.gradeOf(mostInASeason), 10);
        for (const WonderGradeConfig& grade : season.Grades)
            EXPECT_TRUE(grade.Rewards.GetWonderRewardConfigOfRank(0));
    }
}

}
}
