#include "app/testing/TestWebGame.h"
#include "ui/web/WebView.h"

#include <QScopeGuard>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;

struct WebPageTest : testing::Test, TestWebGame {
    WebPageTest() { open(); }

    WebPage& pageWithoutView(bool bridged) {
        view.value(WebPage::Settings{.address = QUrl("http://maker.test/promo?a=1"), .bridged = bridged});
        return add<WebPage>("WebPage {}");
    }
    int statusOf(const QString& path) { return get<HttpClient>().askAndWait({.url = address() + path}).status; }
};

TEST_F(WebPageTest, aPageGoesOnlyToWebPages) {
    WebPage& page = pageWithoutView(false);
    EXPECT_TRUE(page.navigate(QUrl("https://other.test/"), true));
    for (const char* address :
         {"file:///etc/passwd", "qrc:/Fernhallow/content/maker.json", "javascript:1", "data:,a"}) {
        EXPECT_FALSE(page.navigate(QUrl(address), true)) << address;
        EXPECT_FALSE(get<WebView>().Open({QUrl(address)})) << address;
    }
}

TEST_F(WebPageTest, theBridgeHearsOnlyThePageThatWasOpenedAndQuotesItsAnswers) {
    WebPage& page = pageWithoutView(true);
    QStringList heard;
    const auto listening = page.OnMessage.subscribe([&](const QString& name, const QUrlQuery&) { heard << name; });
    EXPECT_TRUE(page.navigate(QUrl("http://maker.test/promo?a=1"), true));
    EXPECT_FALSE(page.navigate(QUrl("http://maker.test/bridge/Log?message=a"), true));
    EXPECT_FALSE(page.navigate(QUrl("http://maker.test/bridge/Close"), false));
    EXPECT_FALSE(page.navigate(QUrl("http://other.test/bridge/Close"), true));
    EXPECT_FALSE(page.navigate(QUrl("http://other.test/games"), true));
    EXPECT_THAT(heard, ElementsAre("Log"));
    EXPECT_THAT(browser.paths, ElementsAre("/games"));

    QString script;
    QObject::connect(&page, &WebPage::scriptWanted, [&](const QString& wanted) { script = wanted; });
    page.call("take", "a.b,c');\\\n");
    EXPECT_EQ(script, "take('a.b,c\\u0027\\u0029\\u003b\\u005c\\u000a')");
}

TEST_F(WebPageTest, withoutTheEmbeddedViewAPageOpensInTheBrowser) {
    QCoreApplication::setAttribute(Qt::AA_ShareOpenGLContexts, false);
    const auto restore = qScopeGuard([] { QCoreApplication::setAttribute(Qt::AA_ShareOpenGLContexts); });
    get<WebView>().Show("urlTerms");
    EXPECT_THAT(browser.paths, ElementsAre("/pages/en/terms"));
}

TEST_F(WebPageTest, theServerHasEveryPageThatATextNamesAndNoOtherFile) {
    for (const char* language : {"en", "de"}) {
        localizer.ChangeLanguage(language);
        for (const char* key : {"urlTerms", "urlPrivacy", "urlSupport", "urlImprint", "urlLarkspan", "urlTallowby"})
            EXPECT_EQ(statusOf(localizer.Localize(key)), 200) << language << key;
    }
    for (const char* path : {"/pages/en/none", "/icons/..%2Fmaker.json", "/pages/%2E/frame"})
        EXPECT_EQ(statusOf(path), 404) << path;
}

}
}
