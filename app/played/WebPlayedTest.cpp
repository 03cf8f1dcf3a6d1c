#include "app/testing/PlayedGame.h"
#include "devtools/DevEdition.h"
#include "devtools/promotion/PromotionSamples.h"
#include "ui/news/News.h"
#include "ui/promotion/CrossPromotion2Module.h"
#include "ui/promotion/PromoHandler.h"
#include "ui/promotion/RatingHandler.h"
#include "ui/views/ScreenWatcher.h"
#include "ui/web/WebView.h"

#include <QFile>

namespace Quillmere {
namespace {

struct WebPlayedTest : PlayedGame, testing::Test {
    ~WebPlayedTest() override { game.reset(); }

    WebPage* page() { return base().get<WebView>().current(); }
    /// A page that has just been opened.
    void awaitLoading() {
        ASSERT_TRUE(page());
        std::optional<QString> error;
        const auto listening = page()->OnLoadComplete.subscribe([&](const QString& text) { error = text; });
        ASSERT_TRUE(waitFor([&] { return error.has_value(); }));
        EXPECT_EQ(*error, "");
        watch(600);
    }
    static bool isWebEngineLoaded() {
        QFile maps("/proc/self/maps");
        return maps.open(QIODevice::ReadOnly) && maps.readAll().contains("WebEngineCore");
    }

    DevEdition developers;
};

TEST_F(WebPlayedTest, newsComeAfterTheFirstLessonsUntilTheyAreHiddenAndPagesOpenFromTheMenu) {
    readsNews = true;
    const bool wasLoaded = isWebEngineLoaded();
    start();
    watch(1500);
    EXPECT_FALSE(offers("Don't show again"));
    town().Level = 3;

    start();
    ASSERT_TRUE(waitFor([&] { return offers("Don't show again"); }));
    keepPictures("news");
    press("arrow-right");
    EXPECT_TRUE(isGone("arrow-right"));
    press("Don't show again");
    goBack();
    EXPECT_TRUE(waitFor([&] { return base().get<Preferences>().read(HiddenNews::Key) == ";wonders;away"; }));

    press("menu");
    EXPECT_FALSE(offers("More games"));
    EXPECT_EQ(isWebEngineLoaded(), wasLoaded);
    keepPicture("page-links");
    QMetaObject::invokeMethod(find(*game->window().contentItem(), "Data policy"), "clicked");
    awaitLoading();
    // The engine lays a page out some time after the window has another size.
    keepPictures("page", 2500);
    EXPECT_TRUE(shown<ScreenWatcher>()->property("screenOpen").toBool()) << "The world is drawn under the page.";
    // The view takes the keyboard when it is touched.
    tap({640, 140});
    goBack();
    EXPECT_TRUE(waitFor([&] { return !page(); }));

    press("Settings");
    keepPicture("page-links-settings");
    press("Help");
    EXPECT_TRUE(waitFor([&] { return page(); }));
    goBack();

    base().get<WebView>().Open({.address = QUrl("http://127.0.0.1:1/"), .titleKey = "urlTerms.title"});
    EXPECT_TRUE(waitFor([&] { return offers("Try again"); }));
    watch(600);
    keepPicture("page-failed");
}

TEST_F(WebPlayedTest, theDevelopersProgramPromotesGamesAndHearsItsPage) {
    edition = &developers;
    start();
    base().get<TrialApps>().installed = true;
    auto& module = base().get<CrossPromotion2Module>();
    std::optional<CrossPromotion2Module::Page> shown;
    const auto listening = module.EventPageChanged.subscribe([&](auto page) { shown = page; });
    module.Open();
    // The page sends this only after it has asked for the installed apps and got its answer.
    ASSERT_TRUE(waitFor([&] { return shown == CrossPromotion2Module::Page::Games; }));
    watch(600);
    keepPicture("more-games");
    EXPECT_FALSE(page()->property("failed").toBool());
    emit page()->scriptWanted("send('Close')");
    ASSERT_TRUE(waitFor([&] { return !page(); }));

    base().get<RatingHandler>().Show();
    base().get<PromoHandler>().Show();
    ASSERT_TRUE(waitFor([&] { return offers("Later"); }));
    watch(400);
    keepPicture("rating");
    press("Later");
    ASSERT_TRUE(waitFor([&] { return offers("Open"); }));
    watch(400);
    keepPicture("promotion");
    press("Close");

    create<News>(base(), "NewsLook.qml");
    ASSERT_TRUE(waitFor([&] { return offers("Read more"); }));
    keepPictures("news-page");
}

}
}
