#include "ui/news/News.h"
#include "app/testing/TestWebGame.h"
#include "engine/testing/ResultOf.h"
#include "online/testing/ScriptedServer.h"
#include "ui/news/NewsDisplayer.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;

struct NewsTest : testing::Test, TestWebGame {
    NewsTest() { open(); }

    void answerWith(int status, const QByteArray& body) {
        scripted.emplace(std::vector<std::pair<int, QByteArray>>{{status, body}});
        maker.newsUrl = QStringLiteral("http://127.0.0.1:%1").arg(scripted->serverPort());
    }
    NewsEntries entries() {
        RoutineOwner routines(frames.routines());
        return resultOf(startTask(routines, get<NewsService>().GetNewsItems()));
    }
    News* showPage() {
        const Ref<News> page = &create<News>(services, "NewsLook.qml");
        runUntil([&] { return !page || page->property("shown").toBool(); });
        return page.get();
    }

    std::optional<ScriptedServer> scripted;
};

TEST_F(NewsTest, theServerGivesEntriesWithTextsOnlyToASignedRequest) {
    ASSERT_EQ(entries().size(), 2);
    for (const QJsonObject& entry : entries())
        for (const char* member : {"heading", "text"})
            EXPECT_FALSE(localizer.Localize(entry[member].toString()).contains(entry[member].toString()));
    maker.newsSigningWord = "another";
    EXPECT_THROW(entries(), std::runtime_error);
}

TEST_F(NewsTest, entriesKeepTheirBracketsAndAreHiddenOneByOne) {
    answerWith(200, R"([{"heading":"[a]","url_text":"a;b"},{"url_text":""},{"url_text":"b"}])");
    ASSERT_EQ(entries().size(), 2);
    const QJsonObject first = entries().first();
    EXPECT_EQ(first["heading"].toString(), "[a]");
    get<NewsService>().SetDontShowAgainTill(first);
    get<NewsService>().SetDontShowAgainTill(first);
    EXPECT_EQ(get<Preferences>().read(HiddenNews::Key), ";a%3Bb");
    EXPECT_THAT(entries(), ElementsAre(QJsonObject{{"url_text", "b"}}));
}

TEST_F(NewsTest, missingBrokenOrHugeNewsAreALogLine) {
    const QByteArray huge = R"([{"url_text":")" + QByteArray(300'000, 'x') + R"("}])";
    for (const auto& [status, body] :
         {std::pair<int, QByteArray>{404, "[]"}, {200, "[{"}, {200, "[1]"}, {200, "[{}]"}, {200, huge}}) {
        answerWith(status, body);
        log.lines.clear();
        add<NewsDisplayer>("NewsDisplayer {}");
        const auto hasFailed = testing::Matches(Contains(HasSubstr("info: Failed to load news. Error: ")));
        EXPECT_TRUE(runUntil([&] { return hasFailed(log.lines); })) << body.left(20).constData();
        EXPECT_FALSE(popup<NewsPopup>());
    }
}

TEST_F(NewsTest, whatThePlayerHasLongReachedIsNoNews) {
    answerWith(200, R"([{"heading":"old","text":"","url_text":"a","until":"BuildMaterial"},
                        {"heading":"new","text":"","url_text":"b","until":"Wonder"}])");
    add<NewsDisplayer>("NewsDisplayer {}");
    ASSERT_TRUE(runUntil([&] { return popup<NewsPopup>() != nullptr; }));
    ASSERT_EQ(popup<NewsPopup>()->PageDatas().size(), 1);
    EXPECT_EQ(popup<NewsPopup>()->PageDatas().first()["heading"], "new");
}

TEST_F(NewsTest, theMakersPageTurnsAndStaysAwayForTheDayWithoutTouchingTheGamesList) {
    News* page = showPage();
    ASSERT_TRUE(page);
    page->previous();
    EXPECT_EQ(page->property("pagesText").toString(), "1 / 2");
    page->openLink();
    EXPECT_THAT(browser.paths, ElementsAre(HasSubstr("/larkspan")));
    page->next();
    page->next();
    EXPECT_EQ(page->property("pagesText").toString(), "2 / 2");
    EXPECT_EQ(page->property("linkText").toString(), "");

    page->setProperty("showAgain", false);
    page->close();
    EXPECT_FALSE(showPage());
    EXPECT_FALSE(get<Preferences>().has(HiddenNews::Key));
    clock.start = clock.start.addDays(1);
    EXPECT_TRUE(showPage());
}

}
}
