#include "app/testing/PlayedGame.h"
#include "core/conditions/ConditionTemplates.h"
#include "engine/testing/FiguresInSight.h"
#include "engine/testing/HeapInUse.h"
#include "events/wonders/model/WonderRepository.h"
#include "events/wonders/prizes/WonderRewardInfoPopup.h"
#include "events/wonders/ranking/WonderRanking.h"
#include "events/wonders/screen/WonderNotification.h"
#include "events/wonders/screen/WonderVisit.h"
#include "online/alias/PlayerAliasViewModel.h"
#include "online/chat/ChatTabBadge.h"
#include "online/social/SocialBackend.h"
#include "online/testing/SeasonPlayer.h"
#include "server/GameServer.h"
#include "state/features/WonderData.h"
#include "ui/views/ViewService.h"
#include "world/kingdom/KingdomNavigationHandler.h"
#include "world/kingdom/TownNavigationHandler.h"

#include <cmath>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

struct WonderFromTheStart : Edition {
    void installBase(Container& game) const override {
        for (const auto gate : {UnlockConditionType::SideMenu, UnlockConditionType::Wonder})
            game.get<ConditionTemplates>().unlockConditions.set(gate, std::nullopt);
    }
};

/// One of several games that play on the same server.
struct WonderBuilder : PlayedGame {
    void join(const GameServer& server, QSize window) {
        qputenv("XDG_DATA_HOME", folder.path("").toUtf8());
        Preferences(DataFolder()).write("server", QStringLiteral("http://127.0.0.1:%1").arg(server.port()));
        edition = &withWonder;
        start();
        game->window().resize(window);
    }
    void chooseAlias(int number) {
        auto& alias = base().get<PlayerAliasViewModel>();
        alias.SetNamePrefixId(QStringLiteral("account.wheel.names.%1").arg(number));
        alias.SetNamePostfixId(QStringLiteral("account.wheel.surnames.%1").arg(number));
        alias.SetImageName(QStringLiteral("profil-kreis-%1").arg(number));
        alias.SetAliasType(AliasType::Wheel);
        SocialBackend profiles(base().get<RequestHandler>());
        resultOf(startTask(base().get<AsyncProcessor>(),
                           profiles.UpdateSocialProfile(alias.BackendUserName(), alias.ImageKey(), number)));
    }
    void openWonder() {
        press("menu");
        press("The Great Lantern");
    }
    /// Presses the button of the open popup that gives this much.
    void give(int amount) {
        const double before = season().CurrentDonatedCurrency;
        press(QString::number(amount));
        ASSERT_TRUE(waitFor([&] { return season().CurrentDonatedCurrency == before + amount; }));
    }
    /// The rows of the ranking as "name material", with a star behind the player's own row.
    QStringList ranking(int count) {
        const WonderRanking* list = nullptr;
        waitFor([&] { return (list = shown<WonderRanking>()) && list->Values().size() == count; });
        QStringList rows;
        for (const QVariant& value : list ? list->Values() : QVariantList()) {
            const auto row = value.value<WonderRankingItemArgs>();
            rows << row.Name + ' ' + QString::number(row.BuildingMaterial) + (row.IsMyRanking ? "*" : "");
        }
        return rows;
    }
    void keepTabPictures(const QString& tab) {
        const QSize usual = game->window().size();
        keepPictures("wonder-" + tab);
        game->window().resize(usual);
    }

    WonderSeason& season() { return *base().get<WonderRepository>().Wonder()->CurrentSeason.get(); }
    QString name() { return base().get<PlayerAliasViewModel>().PlayerName(); }
    bool isCalled() { return shown<WonderNotification>()->property("waiting").toBool(); }

    static inline WonderFromTheStart withWonder;
};

TEST(WonderPlayedTest, twoGamesBuildTogetherAndEachIsPaidOnce) {
    const TemporaryFolder folder;
    const GameServer server({.folder = folder.path("server")});
    SeasonPlayer admin(server.port());
    server.nameOperator(admin.id);
    WonderBuilder ann, bob;
    ann.join(server, {640, 360});
    bob.join(server, {360, 640});

    ann.kingdom().TownBuildCurrencyAmount = 38;
    ann.openWonder();
    ann.chooseAlias(1);
    ann.press("Donate");
    ann.give(20);
    ann.keepPicture("wonder-donate");
    ann.give(18);
    EXPECT_EQ(ann.kingdom().TownBuildCurrencyAmount, 0);
    ann.goBack();
    ann.keepTabPictures("site");
    ann.press("grade 4");
    ASSERT_TRUE(ann.waitFor([&] { return ann.reads("From 50 material"); }));
    ann.shown<WonderRewardInfoPopup>()->step(6);
    EXPECT_TRUE(ann.isGone("arrow-right"));
    ann.watch(400);
    ann.keepPicture("wonder-rewards");
    ann.goBack();

    bob.kingdom().TownBuildCurrencyAmount = 5;
    bob.openWonder();
    bob.chooseAlias(2);
    bob.press("Donate");
    bob.give(5);
    bob.goBack();
    bob.press("Ranking");
    EXPECT_THAT(bob.ranking(2), testing::ElementsAre(ann.name() + " 38", bob.name() + " 5*"));
    ann.press("Ranking");
    EXPECT_THAT(ann.ranking(2), testing::ElementsAre(ann.name() + " 38*", bob.name() + " 5"));
    ann.keepTabPictures("ranking");
    EXPECT_THAT(
        figuresInSight(ann.screen()),
        testing::ContainsRegex(R"( 1 \[profil-kreis-1\] .* 38 \[material\] 2 \[profil-kreis-2\] .* 5 \[material\])"));

    bob.press("Chat");
    bob.press("Say something");
    bob.press("Hello, neighbours!");
    ASSERT_TRUE(ann.waitFor([&] { return ann.shown<ChatTabBadge>()->property("shown").toBool(); }));
    ann.press("Chat");
    EXPECT_TRUE(ann.waitFor([&] { return ann.reads(bob.name()) && ann.reads("Hello, neighbours!"); }));
    ann.keepTabPictures("chat");

    // Bob is away when the season ends, and Ann looks on.
    bob.game.reset();
    ann.press("Wonder");
    admin.push(1, -1000, 2);
    ann.base().get<WonderRepository>().UpdateCurrentSeason();
    const double diamonds = ann.kingdom().HardCurrencyStock;
    ASSERT_TRUE(ann.waitFor([&] { return ann.offers("Collect"); }));
    ann.watch(400);
    ann.keepPicture("wonder-reward");
    ann.press("Collect");
    EXPECT_TRUE(ann.waitFor([&] { return ann.kingdom().HardCurrencyStock == diamonds + 50; }));
    ASSERT_TRUE(ann.waitFor([&] { return !ann.shown<PopupViewModel>(); }));
    ann.keepPicture("wonder-over");
    ann.press("This season");
    EXPECT_TRUE(ann.waitFor([&] { return ann.offers("Donate"); }));
    ann.game.reset();

    bob.join(server, {360, 640});
    EXPECT_TRUE(bob.waitFor([&] { return bob.isCalled(); }));
    bob.openWonder();
    ASSERT_TRUE(bob.waitFor([&] { return bob.offers("Collect"); }));
    bob.goBack();
    EXPECT_TRUE(bob.waitFor([&] { return bob.kingdom().HardCurrencyStock == diamonds + 14; }));
    bob.game.reset();

    ann.join(server, {640, 360});
    EXPECT_EQ(ann.kingdom().HardCurrencyStock, diamonds + 50);
    EXPECT_TRUE(ann.base().get<WonderDataRepository>().Data().ParticipatingWonderSeasons.get().empty());
}

/// A player who goes to and fro.
struct RestlessBuilder : WonderBuilder {
    ViewStack& stack(ViewStackType type) { return base().get<ViewService>().GetStack(type); }
    void visitWonder() {
        stack(ViewStackType::ScreenStack).This(ViewKind::WonderView);
        for (const ViewKind tab :
             {ViewKind::RankingTab, ViewKind::ChatTab, ViewKind::RankingTab, ViewKind::WonderTab}) {
            stack(ViewStackType::WonderTabStack).This(tab);
            watch(50);
            EXPECT_TRUE(seesIsland()) << enumName(tab).toStdString();
        }
        stack(ViewStackType::ScreenStack).Clear();
        watch(50);
    }
    void visitMap() {
        TownData& town = this->town();
        base().get<KingdomNavigationHandler>().NavigateToKingdom();
        ASSERT_TRUE(waitFor([&] { return game->isPlaying() && isOpen("RegionView"); }));
        watch(50);
        base().get<TownNavigationHandler>().NavigateToTown(town);
        ASSERT_TRUE(waitFor([&] { return game->isPlaying() && isOpen("TownView"); }));
        watch(50);
    }
    bool isOpen(const char* scene) { return game->scenes().find(scene); }
    /// Whether the picture shows soil where the island's front must be.
    bool seesIsland() {
        QQuickItem* view = nullptr;
        forEachBelow(*shown<WonderVisit>()->object(), [&](QObject& object) {
            if (object.inherits("QQuick3DViewport")) view = qobject_cast<QQuickItem*>(&object);
        });
        QVector3D place;
        if (!view || !QMetaObject::invokeMethod(view, "mapFrom3DScene", Q_RETURN_ARG(QVector3D, place),
                                                Q_ARG(QVector3D, QVector3D(0, -3, 28))))
            return false;
        const QColor colour = game->window().grabWindow().pixelColor(view->mapToScene(place.toPointF()).toPoint());
        return colour.red() > colour.blue() + 30;
    }
};

TEST(WonderPlayedTest, keepsItsIslandAndLeavesNothingInMemory) {
    RestlessBuilder player;
    player.edition = &WonderBuilder::withWonder;
    player.firstSize = {640, 360};
    player.start();
    // Mesa's software renderer keeps up to 16 MB of the last frames, so the least of some values counts. A town that
    // stays takes more than 10 MB at each visit.
    const auto leastInUse = [&](int visits) {
        double least = INFINITY;
        for (int visit = 0; visit < visits; ++visit) {
            player.visitWonder();
            player.visitMap();
            for (int i = 0; i < 20; ++i) {
                player.watch(20, 1);
                least = std::min(least, megabytesInUse());
            }
        }
        return least;
    };
    const double before = leastInUse(4);
    EXPECT_LT(leastInUse(4), before + 20);
}

}
}
