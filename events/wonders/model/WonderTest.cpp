/*
 * Plays the wonder against a local game server, from loading through donations and changes of
 * season to the rewards. The fixture installs the wonder in a test world; load begins the game
 * with 100 material, and the tests then let frames pass until a condition holds. To bring about
 * bad or lost answers, speakTo directs the requests to a scripted server or a silent port. The two
 * tests at the end need neither game nor server.
 */
#include "app/testing/TestWorld.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/ComesTrue.h"
#include "engine/testing/FiguresInSight.h"
#include "engine/testing/HandAnimations.h"
#include "events/wonders/WonderInstaller.h"
#include "events/wonders/model/WonderRepository.h"
#include "events/wonders/model/WonderService.h"
#include "events/wonders/model/WonderViewModel.h"
#include "events/wonders/prizes/WonderRewardEntry.h"
#include "events/wonders/prizes/WonderRewardPopup.h"
#include "events/wonders/screen/WonderDonatePopup.h"
#include "online/testing/ScriptedServer.h"
#include "online/testing/SeasonPlayer.h"
#include "rewards/granting/RewardService.h"
#include "server/GameServer.h"
#include "server/ShippedSeasons.h"
#include "state/features/OpenDonationsData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct WonderTest : testing::Test {
    static constexpr double day = 86'400;
    /// A port on which no server listens.
    static constexpr int silentPort = 1;

    WonderTest() {
        server.nameOperator(player.id);
        install();
    }
    // Every new world needs this again, for its container starts without the wonder. The server
    // and the player live outside the world and survive its replacement.
    void install() {
        game.time.SetServerTime(DateTime(QDateTime::currentDateTimeUtc()));
        game.services.instance(player.seasons());
        installWonders(game.services);
    }
    /// Kills the game, and starts it again with its last save.
    void killAndStartAgain() {
        // The save must be copied first, because the next line destroys the world that holds it.
        const LocalData saved = *game.backend.stored<LocalData>("LocalData");
        _game.emplace(saved);
        install();
        // This does not use load, which would set the material to 100 and hide what the save has
        // kept.
        game.begin();
        ASSERT_TRUE(playUntil([&] { return wonders().Wonder(); }));
    }

    /// Frames go by, each `step` seconds of the game's time long.
    bool playUntil(const std::function<bool()>& condition, double step = 0) {
        return comesTrue(condition, [&] { game.frame(step); });
    }
    /// Other lines may follow in the same frame.
    bool playUntilLogged(const char* beginning) {
        const auto begins = [=](const std::string& line) { return line.starts_with(beginning); };
        // The whole log is searched, so a line written before this call counts too.
        return playUntil([&] { return std::ranges::any_of(log.lines, begins); });
    }
    // A larger step lets the pauses between repeated requests pass in fewer frames.
    void load(double step = 0) {
        game.begin();
        material() = 100;
        ASSERT_TRUE(playUntil([&] { return wonders().Wonder(); }, step));
    }
    void speakTo(int port) { player.get<RequestHandler>().InitializeServer("http://127.0.0.1", port); }
    // The default end, in milliseconds, lies in the year 2096, so the season is still running.
    static std::pair<int, QByteArray> answerWith(int id, const char* reward = "{}", const char* end = "4e12") {
        return {200, QByteArray(R"({"success":true,"seasons":[{"seasonID":)") + QByteArray::number(id) +
                         R"(,"seasonStart":1,"seasonEnd":)" + end + R"(,"reward":")" + reward + R"("}]})"};
    }

    WonderRepository& wonders() { return game.get<WonderRepository>(); }
    WonderService& service() { return game.get<WonderService>(); }
    Wonder& wonder() { return *wonders().Wonder(); }
    WonderSeason& season() { return *wonder().CurrentSeason.get(); }
    Observable<double>& material() { return game.kingdom.Data().TownBuildCurrencyAmount; }
    std::vector<int> participating() { return wonder().Data.ParticipatingWonderSeasons; }
    bool donate(double amount) { return resultOf(service().Donate(amount, wonder())); }
    WonderRewardPopup& rewardPopup(const WonderSeasonPtr& finished, int rank) {
        return dynamic_cast<WonderRewardPopup&>(
            game.get<PopupCreationService>().CreateWonderRewardPopup(finished, rank));
    }

    /// What the player reads on the popup when it has come in.
    std::string figuresOf(PopupViewModel& popup) {
        game.get<PopupHandler>().RequestDisplayPopup(popup);
        // Twenty frames of 0.05 seconds give the popup one second to come in.
        for (int frame = 0; frame < 20; ++frame)
            game.frame(0.05), animations.pass(0.05);
        return figuresInSight(game.stage.root());
    }

    HandAnimations animations;
    CapturedLog log;
    // The order matters: the server stores its files in the folder, and the player needs the
    // server's port.
    TemporaryFolder folder;
    GameServer server{{.folder = folder.path("server")}};
    SeasonPlayer player{server.port()};
    std::optional<TestWorld> _game;
    // An optional builds its new value in the same storage, so this reference also names a world
    // that replaces the first.
    TestWorld& game = _game.emplace();
};

TEST_F(WonderTest, allWhoAskShareOneLoadAndSeasonZeroHasNoFormer) {
    ScriptedServer backend({answerWith(0)});
    speakTo(backend.serverPort());
    const auto first = wonders().GetWonder(), second = wonders().GetWonder();
    load();
    EXPECT_EQ(first.result(), second.result());
    // One request proves two things: the second caller shared the load, and no season before 0 was
    // asked for.
    EXPECT_EQ(backend.requests.size(), 1u);
    EXPECT_FALSE(wonder().FormerSeason.get());
}

TEST_F(WonderTest, loadsOnceTheServerStopsTalkingNonsense) {
    // The first five answers are each unusable in a different way, and the sixth loads season 4.
    // The last one answers the request for season 3, whose absence is tolerated.
    ScriptedServer backend({{500, "{}"},
                            {200, "<html>"},
                            {200, R"({"success":true,"seasons":[]})"},
                            answerWith(4, "[oops"),
                            answerWith(4, "{}", "1e300"),
                            answerWith(4),
                            {200, R"({"success":true,"seasons":[]})"}});
    speakTo(backend.serverPort());
    load(5);
    EXPECT_EQ(season().SeasionID, 4);
    EXPECT_FALSE(wonder().FormerSeason.get());
    EXPECT_THAT(log.lines, Contains(HasSubstr("current wonderSeason. Error : Type NetworkError | ResponseCode 500")));
    EXPECT_THAT(log.lines, Contains("error: The GetCurrentSeason request returned no season data"));
}

TEST_F(WonderTest, aDonationTakesMaterialAndAUseAndRaisesTheGrade) {
    load();
    EXPECT_FALSE(wonder().FormerSeason.get()->Running);
    // One more than the stock of 100, so this throws before anything is taken.
    EXPECT_THROW(donate(101), std::invalid_argument);
    EXPECT_TRUE(donate(7.5));
    // The game first adds 7.5 itself. The refresh after the donation then brings the backend's
    // score, which is a whole number.
    EXPECT_TRUE(playUntil([&] { return season().CurrentDonatedCurrency == 7; }));
    EXPECT_TRUE(donate(20));
    // The stock loses the exact amounts: 100 - 7.5 - 20 = 72.5.
    EXPECT_EQ(material(), 72.5);
    EXPECT_EQ(service().GetManagerUseData().Uses(), 2);
    EXPECT_EQ(season().CurrentLevel, 2);
    EXPECT_THAT(figuresOf(game.get<PopupCreationService>().CreateWonderDonatePopup()),
                HasSubstr("27 of 30 2 [material]"));
    EXPECT_THAT(participating(), ElementsAre(1));
    EXPECT_FALSE(wonder().seasonToReward());
}

TEST_F(WonderTest, aDonationThatFailsIsGivenBack) {
    load();
    // For a first request, each of these answers proves that nothing was counted, so the cost
    // comes back at once instead of the request being repeated.
    for (const auto& answer : {std::pair<int, QByteArray>{500, "{}"},
                               {200, R"({"success":false})"},
                               {200, R"({"success":false,"error":"No."})"},
                               {200, "nonsense"}}) {
        ScriptedServer backend({answer});
        speakTo(backend.serverPort());
        EXPECT_FALSE(donate(20));
        EXPECT_EQ(material(), 100);
        EXPECT_EQ(service().GetManagerUseData().Uses(), 0);
        EXPECT_THAT(participating(), IsEmpty());
    }
}

TEST_F(WonderTest, aDonationThatCannotBeSavedIsNotSent) {
    load();
    // With this failure the save before sending does not succeed, so send gives up before its
    // first request.
    game.backend.failure = RequestError("The line is cut.");
    EXPECT_FALSE(donate(20));
    EXPECT_EQ(material(), 100);
    EXPECT_EQ(player.current().seasonScore, 0);
}

TEST_F(WonderTest, aDonationWithoutAnAnswerIsSentAgain) {
    load();
    // Without an answer nobody knows whether the donation was counted, so it stays open and its
    // cost stays taken.
    speakTo(silentPort);
    const Task<bool> donation = service().Donate(20, wonder());
    ASSERT_TRUE(playUntilLogged("error: Failed to donate"));
    EXPECT_TRUE(service().IsDonating());
    EXPECT_EQ(material(), 80);
    speakTo(server.port());
    ASSERT_TRUE(playUntil([&] { return donation.isDone(); }, 5));
    EXPECT_TRUE(donation.result());
    // A score of 20 rather than 40 shows that the repetitions counted once.
    EXPECT_EQ(player.current().seasonScore, 20);
}

// Covers the four combinations of whether the lost request was counted and whether the season
// ended before the restart. Material, use and score must agree in each of them.
TEST_F(WonderTest, aGameThatEndsWithinADonationNeitherLosesNorDoublesIt) {
    int id = 1;
    for (const bool hasCounted : {false, true})
        for (const bool isSeasonOver : {false, true}) {
            SCOPED_TRACE(testing::Message() << "counted " << hasCounted << ", season over " << isSeasonOver);
            // Each round gets a season of its own, so scores of earlier rounds do not mix in.
            player.push(++id, -day, day);
            _game.emplace();
            install();
            load();
            speakTo(silentPort);
            const Task<bool> donation = service().Donate(20, wonder());
            // The donation must already be on the list when Donate returns, or at(0) would throw.
            // Its key is needed below.
            const OpenDonation open = game.container.get<OpenDonationsRepository>().Data().Donations.at(0);

            speakTo(server.port());
            // Sending the same key by hand stands for a request that arrived but whose answer was
            // lost.
            if (hasCounted) player.run(player.seasons().AddScore(id, 20, open.Key));
            // Pushing the same season with an end one second ago closes it.
            if (isSeasonOver) player.push(id, -day, -1);
            // Only a donation that was not counted in time is given back: the repetition then
            // meets a season that is over.
            const bool isGiven = hasCounted || !isSeasonOver;
            // The second start shows that the settlement was saved. A donation still open would be
            // settled again and could change the figures.
            for (int start = 1; start <= 2; ++start) {
                killAndStartAgain();
                ASSERT_TRUE(playUntil([&] { return !service().IsDonating(); }));
                EXPECT_EQ(player.run(player.seasons().GetSeason(id)).seasons->at(0).seasonScore, isGiven ? 20 : 0);
                EXPECT_EQ(material(), isGiven ? 80 : 100);
                EXPECT_EQ(service().GetManagerUseData().Uses(), int(isGiven));
                // A reward is due only if the donation counted and its season is over.
                EXPECT_EQ(wonder().seasonToReward() == id, isGiven && isSeasonOver);
            }
        }
}

TEST_F(WonderTest, aUseGivenBackAfterMidnightIsNoExtraOne) {
    load();
    // The test relies on the backend refusing a donation of 0.
    const Task<bool> refused = service().Donate(0, wonder());
    // One frame of a whole day passes midnight while the answer is pending, so the count is
    // already reset when the use is given back.
    game.frame(day);
    EXPECT_FALSE(resultOf(refused));
    EXPECT_EQ(service().GetManagerUseData().Uses(), 0);
}

TEST_F(WonderTest, aDonationAtTheTurnIsBookedWhereItWasSent) {
    load();
    const WonderSeasonPtr old = wonder().CurrentSeason;
    const Task<bool> donation = service().Donate(10, wonder());
    // The season is replaced while the donation is under way. It must still be booked to the old
    // one, which give has kept.
    wonder().CurrentSeason = std::make_shared<WonderSeason>(Season{2, 0, 4e12, 0, "{}"});
    EXPECT_TRUE(resultOf(donation));
    EXPECT_EQ(old->CurrentDonatedCurrency, 10);
    EXPECT_EQ(season().CurrentDonatedCurrency, 0);
    // Season 1 is due although its own end has not come, because it is no longer the current one.
    EXPECT_EQ(wonder().seasonToReward(), 1);
}

TEST_F(WonderTest, aDonationWhoseAnswerWasLostStillEarnsTheReward) {
    player.current();
    // The score is raised at the backend without the game, so the participation can only come from
    // the loaded season's score.
    player.give(5);
    load();
    EXPECT_THAT(participating(), ElementsAre(1));
}

TEST_F(WonderTest, aSeasonEndsOnTheDotAndTheNextIsFetchedWhenItBegins) {
    load();
    donate(5);
    const WonderSeasonPtr ended = wonder().CurrentSeason;
    // The clock is set to the exact end, which already counts as over.
    game.time.SetServerTime(season().SeasionEndDate);
    game.frame(0);
    EXPECT_FALSE(season().Running);
    EXPECT_EQ(wonder().seasonToReward(), 1);
    // The backend still names the ended season, so the repository keeps asking.
    ASSERT_TRUE(playUntilLogged("info: Season did not change, yet."));

    player.push(2, -1, 40 * day);
    // Frames of one second get past the random pauses of 0.5 to 2.5 seconds.
    ASSERT_TRUE(playUntil([&] { return season().SeasionID == 2; }, 1));
    // The ended season is kept as the same object, not loaded anew.
    EXPECT_EQ(wonder().FormerSeason.get(), ended);
    EXPECT_EQ(game.get<WonderViewModel>().CurrentSelectedSeason.get(), wonder().CurrentSeason.get());
    donate(5);
    EXPECT_THAT(participating(), ElementsAre(1, 2));
    wonder().removeParticipation(1);
    // Season 1 is off the list and season 2 is still running, so nothing is due.
    EXPECT_FALSE(wonder().seasonToReward());
}

TEST_F(WonderTest, aRunningGameFollowsWhatAnOperatorPushes) {
    load();
    player.push(1, -day, day, "{}");
    wonders().UpdateCurrentSeason();
    // The empty reward object falls back to default grades, where 100 is needed next.
    EXPECT_TRUE(playUntil([&] { return season().CurrencyNeededForNextGrade() == 100; }));
    // The refresh brings an end that has passed, so Tick closes season 1 and fetches the next
    // without further help.
    player.push(1, -2 * day, -day);
    wonders().UpdateCurrentSeason();
    EXPECT_TRUE(playUntil([&] { return season().SeasionID == 2; }));
}

TEST_F(WonderTest, aSeasonPaysOnce) {
    load();
    const auto finished = std::make_shared<WonderSeason>(Season{0, 1, 2, 165, shippedSeason(1)});
    const double before = game.kingdom.Data().HardCurrencyStock;
    wonder().noteParticipation(0);
    // Both popups are for the same season. The first to collect removes the participation, which
    // leaves nothing for the other.
    WonderRewardPopup &popup = rewardPopup(finished, 5), &again = rewardPopup(finished, 5);
    // Ranks count from 0, so rank 5 is place 6 and falls into the group from 4 to 10.
    EXPECT_EQ(popup.property("place"), "6");
    const auto entry = popup.property("entries").toList().value(0).value<WonderRewardEntry>();
    EXPECT_EQ(entry.ranks, "4 - 10");
    EXPECT_EQ(entry.lines.last().value<WonderBonusRewardDescription>().amount, "24") << "hours of premium";
    EXPECT_THAT(figuresOf(game.get<PopupCreationService>().CreateWonderRewardInfoPopup(finished, 7)),
                testing::ContainsRegex(R"(4 - 10 \[material\] 192 .*\[diamond\] 160 .*\[warp\] 2 .*\[crown\] 24)"));
    // Collecting must still pay after the popup has closed.
    popup.close();
    popup.collect();
    again.collect();
    // The stock grows by 160 once, not by 320.
    EXPECT_EQ(game.kingdom.Data().HardCurrencyStock, before + 160);
    EXPECT_THAT(participating(), IsEmpty());
}

TEST_F(WonderTest, theRewardPopupClosesAlsoWhenNothingFlies) {
    load();
    for (const char* reward : {"{}", R"({"_grades":[]})",
                               R"({"_grades":[{"_currencyForCompletion":0,"_rewardsDistribution":
                                   {"_wonderRewards":[{"_reward":{"rewards":{"Unset":1}}}]}}]})"}) {
        wonder().noteParticipation(0);
        WonderRewardPopup& popup = rewardPopup(std::make_shared<WonderSeason>(Season{0, 1, 2, 5, reward}), 0);
        bool closed = false;
        const Subscription closing = popup.OnClose.subscribe([&] { closed = true; });
        popup.collect();
        // No frame passes in between, so collect itself must close the popup.
        EXPECT_TRUE(closed) << reward;
        EXPECT_THAT(participating(), IsEmpty());
    }
}

TEST_F(WonderTest, theGameCanGiveAllThatItsSeasonsPromise) {
    game.useShippedContent();
    load();
    // The season is declared in the loop's header so that it outlives the walk through its grades.
    for (const int id : {1, 2})
        for (const WonderSeason shipped(Season{id, 1, 2, 0, shippedSeason(id)});
             auto& grade : shipped.SeasonConfig.Grades)
            for (const WonderRewardConfig& entry : grade.Rewards.WonderRewards)
                EXPECT_NO_THROW(game.get<RewardService>().ClaimReward(*entry.Reward));
}

TEST(WonderSeasonTest, progressIsMeasuredFromNothing) {
    WonderSeason season(Season{1, 0, 4 * 86'400'000, 300, "{}"});
    // The next grade needs 500, and 300 / 500 = 0.6. The threshold already passed is not
    // subtracted.
    EXPECT_DOUBLE_EQ(season.progress(), 0.6);
    // One day of four has passed.
    EXPECT_DOUBLE_EQ(season.progressAt(DateTime::fromUnixMilliseconds(86'400'000)), 0.25);
    season.CurrentDonatedCurrency = 60'000;
    // Beyond the last grade, its own threshold remains the goal.
    EXPECT_EQ(season.CurrencyNeededForNextGrade(), 50'000);
    // An amount below every threshold gives grade -1, which has no rewards and a threshold of 0.
    season.CurrentDonatedCurrency = -1;
    EXPECT_EQ(season.CurrencyNeededForCurrentGrade(), 0);
    EXPECT_EQ(season.CurrentRewardDistributionConfig(), nullptr);
}

TEST(DonationOfferTest, eachButtonOffersTheStockWithinItsBounds) {
    using Offers = QList<DonationOffer>;
    // Each button offers the stock, held between one more than the previous button's maximum and
    // its own, and is enabled if the stock covers the offer. With 8 in stock and the bounds 1 to
    // 5, 6 to 10 and 11 to 20, the offers are 5, 8 and a disabled 11.
    const std::pair<double, Offers> cases[] = {{0, {{1, false}, {6, false}, {11, false}}},
                                               {3, {{3, true}, {6, false}, {11, false}}},
                                               {8, {{5, true}, {8, true}, {11, false}}},
                                               {11, {{5, true}, {10, true}, {11, true}}},
                                               {99, {{5, true}, {10, true}, {20, true}}}};
    for (const auto& [stock, offers] : cases)
        EXPECT_EQ(DonationOffer::Of({5, 10, 20}, stock), offers) << stock;
}

}
}
