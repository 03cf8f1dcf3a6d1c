/*
 * Drives the developer pages in a whole game, as a tester would. The fixture finds pages and
 * buttons by the class names of visible items, opens a page by its title and waits after a click
 * until the panel is idle. One test walks through the listed pages and presses their buttons; the
 * other edits and pushes a configuration, then restarts to see it loaded.
 */
#include "app/testing/PlayedGame.h"
#include "core/configuration/Config.h"
#include "devtools/DevEdition.h"
#include "devtools/pages/Tester.h"
#include "devtools/pages/TesterPanel.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {
namespace {

struct DevPagesPlayedTest : testing::Test, PlayedGame {
    DevPagesPlayedTest() { edition = &developers; }
    // The game goes first, because the members of this struct, developers among them, are
    // destroyed before those of the base classes, and the edition points there.
    ~DevPagesPlayedTest() override { game.reset(); }

    // Searches depth first in the visible part of the tree. A prefix is enough, as QML appends a
    // suffix such as _QMLTYPE_12 to a type's name. A match ends its branch, so items nested in it
    // are not listed.
    static QList<QQuickItem*> shownBelow(QQuickItem& place, const char* look) {
        if (!place.isVisible()) return {};
        if (QByteArrayView(place.metaObject()->className()).startsWith(look)) return {&place};
        QList<QQuickItem*> found;
        for (QQuickItem* child : place.childItems())
            found << shownBelow(*child, look);
        return found;
    }
    QQuickItem& tools() { return *shownBelow(*game->window().contentItem(), "DevPages_").at(0); }
    TesterPanel* panel() { return tools().findChild<TesterPanel*>(); }

    QStringList labels() {
        QStringList labels;
        for (const QQuickItem* button : shownBelow(tools(), "DevButton_"))
            labels << button->property("text").toString();
        return labels;
    }
    void settle() {
        watch(0);
        EXPECT_TRUE(waitFor([&] { return !panel() || !panel()->property("busy").toBool(); }));
    }
    /// Clicks a button directly, for the pointer would have to scroll and needs a second for each press.
    void click(const QString& label) {
        ASSERT_TRUE(waitFor([&] { return find(tools(), label); })) << qPrintable(label);
        QMetaObject::invokeMethod(find(tools(), label), "clicked");
        // The sign-in waits for the network's screen, so a user is picked there before settling.
        if (label == "SignIn" || label == "FBLogin") press("Tilda Tester");
        if (panel() && panel()->property("busy").toBool()) settle();
    }
    void open(const QString& title) {
        tools().setProperty("page", QVariant::fromValue(nullptr));
        if (!tools().property("listed").toBool()) press("search");
        click(title);
        settle();
    }
    bool hasFailed() { return panel() && panel()->property("outcome") == int(Tester::Outcome::Failure); }
    std::string output() { return panel()->property("output").toString().toStdString(); }

    DevEdition developers;
};

TEST_F(DevPagesPlayedTest, everyPageOpensAndEveryButtonWorks) {
    // These buttons are not pressed, for they leave the page.
    const QStringList notPressed = {
        "Restart",  "Load the map's scenes", "The maker's video dialog", "The maker's news page", "Rating prompt",
        "Promotion"};
    const QStringList pictured = {"Materials", "Matches", "Ranking", "Wheels", "Social network", "Chat"};
    // AddSeason is refused, since GetCurrentSeason, pressed just before it, has put the id of an
    // existing season into the field.
    faults.expect("There is a season with this id already.");
    start();
    press("search");
    keepPicture("dev-pages");
    game->window().resize(640, 360);
    const QStringList titles = labels();
    ASSERT_GT(titles.size(), 30);
    for (const QString& title : titles) {
        SCOPED_TRACE(qPrintable(title));
        open(title);
        EXPECT_FALSE(hasFailed()) << output();
        for (const QString& label : labels()) {
            if (!notPressed.contains(label)) click(label);
            // The outcome must be a failure for this one label and for no other; the next press
            // resets it.
            EXPECT_EQ(hasFailed(), label == "AddSeason") << output();
        }
        if (pictured.contains(title)) keepPicture(qPrintable("dev-" + title.toLower().replace(' ', '-')));
    }
    EXPECT_NE(base().get<KingdomDataRepository>().Data().HardCurrencyStock.get(), 0) << "the cheats were pressed";

    game->window().resize(360, 640);
    open("Matches");
    click("FindMatch");
    keepPicture("dev-upright");
    open("Scenes");
    click("Load the map's scenes");
    EXPECT_TRUE(waitFor([&] { return game->scenes().find("MainRegion") && game->isPlaying(); }));
}

TEST_F(DevPagesPlayedTest, theNextStartLoadsWhatWasPushed) {
    start();
    open("Configuration");
    faults.expect("Error : ");
    faults.expect("request.isHttpError");
    for (const char* tooEarly : {"Get", "Push"}) {
        click(tooEarly);
        EXPECT_TRUE(hasFailed());
    }
    for (const char* label : {"Version in use", "Get", "Decrypt"})
        click(label);
    const DataFolder& files = base().get<DataFolder>();
    // The value 77 is written between Decrypt and Encrypt, and is looked for again after the
    // restart.
    auto edited = fromJson<Config>(files.read("pushed-config.json"));
    edited.silentSaveConfig.maxTimeBetweenSaves = 77;
    files.write("pushed-config.json", toJson(edited));
    click("Encrypt");
    click("Push");
    EXPECT_TRUE(hasFailed()) << "games would keep the document that they have of this version";
    // The last visible input field takes the number that ends the version, so 15 leads to 0.1.15.
    shownBelow(tools(), "InputField_").last()->setProperty("text", "15");
    click("Push");
    EXPECT_TRUE(output().ends_with("Result : Push 0.1.15")) << output();

    open("Scenes");
    click("Restart");
    // Waiting for the end comes first, or the second wait would be satisfied by the game that is
    // still playing.
    ASSERT_TRUE(waitFor([&] { return !game->isPlaying(); }));
    ASSERT_TRUE(waitFor([&] { return game->isPlaying(); }));
    EXPECT_EQ(base().get<ConfigService>().Config().silentSaveConfig.maxTimeBetweenSaves, 77);
}

}
}
