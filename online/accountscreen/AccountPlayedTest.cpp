/*
 * Plays whole games against a local server, switching between two devices by giving each its own
 * data folder. The tests press, type and drag as a player would, then compare ids, aliases and
 * stocks to prove which kingdom is loaded. The server and the platform's folder are shared, so
 * what one device leaves there is what the other finds after startOn.
 */
#include "app/testing/PlayedGame.h"
#include "devtools/DevEdition.h"
#include "devtools/standins/TestAttribution.h"
#include "engine/storage/Preferences.h"
#include "online/account/BackendUser.h"
#include "online/alias/PlayerAliasViewModel.h"
#include "online/backend/AuthService.h"
#include "online/backend/SaveGameService.h"
#include "online/social/SocialLogin.h"
#include "server/GameServer.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "state/saving/DataSaveHandler.h"
#include "state/saving/RemoteSaveLoadService.h"
#include "ui/views/NavigationService.h"

#include <QClipboard>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

/// Two devices on one server, which are played in turn.
struct AccountPlayedTest : PlayedGame, testing::Test {
    // Ends the game before the server and the edition go, since these members are destroyed ahead
    // of the base class's own.
    ~AccountPlayedTest() override { game.reset(); }

    void startOn(const QString& device) {
        // The running game must end before the data folder changes under it, and the settings must
        // be written before the next one starts.
        game.reset();
        qputenv("XDG_DATA_HOME", folder.path(device).toUtf8());
        Preferences preferences{DataFolder()};
        preferences.write("server", QStringLiteral("http://127.0.0.1:%1").arg(server.port()));
        preferences.write("testPlatform", folder.path("platform"));
        preferences.save();
        start();
    }
    void openAccount() { base().get<NavigationService>().OpenAccount(); }
    void pressAndRestart(const QString& text) {
        // The old scene counts as playing too, so the restart is proven by the end of its object:
        // the pointer turns null when that is destroyed.
        const QPointer<QObject> before = &game->scenes().find("Base")->object();
        press(text);
        ASSERT_TRUE(waitFor([&] { return !before && game->isPlaying(); }));
    }

    QPointF middleOf(const QString& name) {
        return waitForStill([&]() -> std::optional<QPointF> {
                   const QQuickItem* item = shownWith("objectName", name);
                   return item ? std::optional(centreOf(*item)) : std::nullopt;
               })
            .value();
    }
    void keepPicturesOfAllShapes(const QString& name) {
        for (const QSize size : {QSize(360, 640), QSize(640, 360), QSize(1280, 720)}) {
            game->window().resize(size);
            watch(400);
            keepPicture(qPrintable(name + '-' + QString::number(size.width())));
        }
    }

    PlayerAliasViewModel& alias() { return base().get<PlayerAliasViewModel>(); }
    QString userId() { return base().get<BackendUser>().UserId; }
    // Asks the server instead of the game. A name from the wheel comes as two text keys joined by
    // a semicolon, not as the words shown to the player.
    QString publicName() {
        const auto profile = startTask(base().get<AsyncProcessor>(), base().get<AuthService>().GetProfile());
        waitFor([&] { return profile.isDone(); });
        return profile.result().user.userName;
    }

    GameServer server{{.folder = folder.path("server"), .isForDevelopers = true}};
    DevEdition developers;
};

TEST_F(AccountPlayedTest, aGameThatWasLeftOpenGoesOnFromWhatAnotherDeviceHasSaved) {
    startOn("first");
    auto& saves = base().get<SaveGameService>();
    const auto finished = [this](const auto& task) {
        waitFor([&] { return task.isDone(); });
        return task.result();
    };
    // A save under another device id, with a stock of 777, goes to the server while the running
    // game still holds its older state.
    const QByteArray elsewhere = "another device";
    auto document = *StringSerializationAPI::Deserialize<LocalData>(finished(saves.LoadGame("LocalData", elsewhere)));
    const auto there = StringSerializationAPI::Deserialize<KingdomData>(document.Data.at("KingdomData"));
    there->HardCurrencyStock = 777;
    document.Data.set("KingdomData", StringSerializationAPI::Serialize(*there));
    ASSERT_TRUE(saves.SaveGameSync("LocalData", AnyValue(document), elsewhere));

    faults.expect("The game could not be saved");
    // This change is lost: its save fails, and after the restart the stock is 777 instead of 5.
    kingdom().HardCurrencyStock = 5;
    startTask(base().get<AsyncProcessor>(), base().get<DataSaveHandler>().SilentSave());
    ASSERT_TRUE(waitFor([this] { return offers("Go on here"); }));
    keepPicturesOfAllShapes("played-elsewhere");
    pressAndRestart("Go on here");
    EXPECT_EQ(kingdom().HardCurrencyStock, 777);
}

TEST_F(AccountPlayedTest, aKingdomMovesToAnotherDeviceByIdAndPin) {
    startOn("first");
    const QString id = userId(), pin = *base().get<BackendUser>().CurrentPin.get();
    // Preset ids alone leave the alias type at None; it takes the drag below to choose the wheel.
    // The drag moves the first name from 5 to 6 and leaves the surname at 5.
    alias().SetNamePrefixId("account.wheel.names.5");
    alias().SetNamePostfixId("account.wheel.surnames.5");
    openAccount();
    const QPointF wheel = middleOf("nameWheel");
    EXPECT_EQ(alias().AliasType(), AliasType::None);
    EXPECT_FALSE(offers("share"));
    drag(wheel, {0, -65});
    ASSERT_TRUE(waitFor([&] { return alias().AliasType() == AliasType::Wheel; }));
    EXPECT_EQ(alias().PlayerName(), "Merry Duke");
    keepPicturesOfAllShapes("account");
    goBack();
    EXPECT_TRUE(waitFor([&] { return publicName() == "account.wheel.names.6;account.wheel.surnames.5"; }));

    startOn("second");
    ASSERT_NE(userId(), id);
    press("gear");
    press("Account");
    press("Switch account");
    keepPicture("account-warning");
    press("Go on");
    tap(middleOf("userIdInput"));
    // The id is pasted with a blank behind it, which the screen trims before the login.
    QGuiApplication::clipboard()->setText(id + " ");
    key(Qt::Key_V, Qt::ControlModifier);
    key(Qt::Key_Return, Qt::NoModifier);
    // The PIN lacks its last character, so the login ends in a 401. The fields stay open, and the
    // missing character is added below.
    type(pin.chopped(1));
    keepPicture("account-typing");
    faults.expect("401");
    press("Log in");
    ASSERT_TRUE(waitFor([&] { return shown<PopupViewModel>(); }));
    watch(500);
    keepPicture("account-wrong");
    goBack();
    tap(middleOf("pinInput"));
    key(Qt::Key_End, Qt::NoModifier);
    type(pin.right(1));
    press("Log in");
    // Staying after a correct login keeps the old account and locks the fields, so the warning and
    // both entries come again.
    press("Stay");
    watch(500);
    EXPECT_NE(userId(), id);
    press("Switch account");
    press("Go on");
    tap(middleOf("userIdInput"));
    type(id);
    key(Qt::Key_Return, Qt::NoModifier);
    type(pin);
    press("Log in");
    pressAndRestart("Restart");
    EXPECT_EQ(userId(), id);
    // This name was chosen on the first device only, so it shows that the kingdom came along.
    EXPECT_EQ(alias().PlayerName(), "Merry Duke");
    EXPECT_TRUE(base().get<KingdomDataRepository>().Data().UserData.Account.AccountViewOpened);

    // The second device has used the kingdom meanwhile, which the first is told of at its start.
    startOn("first");
    ASSERT_TRUE(waitFor([&] { return offers("OK"); }));
    watch(500);
    keepPicture("account-another-device");
    press("OK");
}

TEST_F(AccountPlayedTest, theStandInsLeadBothDevicesToOneKingdom) {
    edition = &developers;
    faults.expect("SOCIAL - The ");
    startOn("first");
    const QString id = userId();
    openAccount();
    press("Test platform");
    press("Connect to Test network");
    press("Tilda Tester");
    ASSERT_TRUE(waitFor([&] { return alias().AliasType() == AliasType::Facebook; }));
    EXPECT_EQ(alias().PlayerName(), "Tilda Tester");
    keepPicturesOfAllShapes("account-developer");
    EXPECT_THAT(DataFolder().read(TestAttribution::FileName).toStdString(), testing::HasSubstr("session userID="));

    startOn("second");
    openAccount();
    press("Connect to Test network");
    press("Tilda Tester");
    // The same person is already connected to the first device's account. Going back refuses the
    // change and leaves the player logged out of the network.
    ASSERT_TRUE(waitFor([&] { return offers("Connect here"); }));
    goBack();
    EXPECT_FALSE(base().get<SocialLogin>().IsLoggedIn());
    // The shared platform folder leads to the first device's account, so signing in here brings up
    // the offer.
    press("Test platform");
    ASSERT_TRUE(waitFor([&] { return offers("Load the other"); }));
    watch(500);
    keepPicture("account-offer");

    // The offer was not answered, so the next start makes it again.
    launch();
    ASSERT_TRUE(waitFor([&] { return offers("Load the other"); }));
    watch(1000);
    keepPicture("account-offer-at-start");
    press("Load the other");
    ASSERT_TRUE(waitFor([&] { return game->isPlaying(); }));
    EXPECT_EQ(userId(), id);
    EXPECT_EQ(alias().PlayerName(), "Tilda Tester");
}

}
}
