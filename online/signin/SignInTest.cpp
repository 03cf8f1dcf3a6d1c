/*
 * Plays sign-ins from start to end with a Program on a temporary device, a GameServer and a fake
 * platform whose saved game is set beforehand. The fixture first creates two accounts, with
 * kingdom 1 on the player's device and kingdom 2 on another. Each case then chooses the cloud's
 * content, the trouble and the player's reply. The test checks which kingdom opens, what the cloud
 * holds afterwards, that both old kingdoms survive on the server and that their PINs and the
 * current token stay out of the log.
 */
#include "app/testing/Program.h"
#include "engine/platform/GameServices.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/TemporaryFolder.h"
#include "online/backend/JWTUtil.h"
#include "online/signin/SocialBackendUserDifferenceHandler.h"
#include "online/signin/SocialSignInHandler.h"
#include "server/ServerDatabase.h"
#include "server/testing/Outage.h"

#include <QTimer>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

// Fails means an answer with an error, Throws an exception from the call itself, and Silent no
// answer, so that the game's own timeout must end the wait.
enum class Trouble { None, SignInSilent, OpenFails, OpenThrows, OpenSilent, ReadFails, WriteFails, WriteSilent };

/// A platform that answers late, and fails when the test says so. It is also the Edition that binds itself.
struct UnreliablePlatform : GameServices, Edition {
    // Takes the bound platform out of the container and binds this object instead. The cast is
    // needed because the method is const, while signing in and saving change the platform.
    void installProcess(Container& process) const override {
        process.without<GameServices>().instance<GameServices>(const_cast<UnreliablePlatform&>(*this));
    }

    // A silent platform gets half a second, so the timeout is reached quickly. Otherwise 60
    // seconds leave ample room for answers that come after 30 milliseconds.
    double patience() const override {
        using enum Trouble;
        return trouble == SignInSilent || trouble == OpenSilent || trouble == WriteSilent ? 0.5 : 60;
    }
    bool isSignedIn() const override { return signedIn; }
    void signIn(Delegate<bool, const QString&> answer) override {
        if (trouble != Trouble::SignInSilent) later(answer, [=, this] { answer(signedIn = true, {}); });
    }
    void openSavedGame(const QString& name, Delegate<Status, const SavedGame&> answer) override {
        if (trouble == Trouble::OpenThrows) throw std::runtime_error("broken");
        if (trouble != Trouble::OpenSilent) later(answer, [=, this] { answer(unless(Trouble::OpenFails), {name}); });
    }
    void readSavedGame(const SavedGame&, Delegate<Status, const QByteArray&> answer) override {
        // Copied now, so that a write before the answer arrives does not change what was read.
        const QByteArray content = trouble == Trouble::ReadFails ? QByteArray() : cloud;
        later(answer, [=, this] { answer(unless(Trouble::ReadFails), content); });
    }
    void commitSavedGame(const SavedGame& game, const QByteArray& content, double, const QString&,
                         Delegate<Status, const SavedGame&> answer) override {
        // Not counted in underWay, or the test would wait for an answer that never comes.
        if (trouble == Trouble::WriteSilent) return;
        if (trouble != Trouble::WriteFails) cloud = content;
        later(answer, [=, this] { answer(unless(Trouble::WriteFails), game); });
    }

    Status unless(Trouble failure) const { return trouble == failure ? Status::InternalError : Status::Success; }
    // Replies after 30 milliseconds, unless the answer is over by then. The count falls in either
    // case, because the test waits for it to reach zero.
    void later(const auto& answer, std::function<void()> reply) {
        ++underWay;
        QTimer::singleShot(30, &timers, [=, this] {
            if (!answer.over()) reply();
            --underWay;
        });
    }

    Trouble trouble = Trouble::None;
    QByteArray cloud;
    bool signedIn = false;
    int underWay = 0;
    // Declared last and so destroyed first, which cancels pending timers before the members they
    // use are gone.
    QObject timers;
};

// The order must match the texts in cloudText(), which uses the value as an index.
enum class Kept { Nothing, Garbage, Own, OwnWithOldPin, Other, OtherWithWrongPin };
enum class Reply { NotAsked, Accept, Decline, AcceptOffline };
// Start and NewDevice sign in while the game starts, on a device with an account or without one;
// Play signs in once the game is running.
enum class Moment { Start, NewDevice, Play };

struct SignInCase {
    const char* name;
    Moment moment;
    Kept cloud;
    Trouble trouble;
    Reply reply;
    /// The kingdom that the game must open: 1 is that of the device, 2 that of the platform, 0 a new one.
    int kingdom;
    /// Whether the cloud save must hold the current account afterwards. Otherwise it must be unchanged.
    bool cloudHoldsCurrentAccount;
};

// Also supplies the test names, through PrintToStringParamName, so each name must be unique and
// made of letters and digits.
std::ostream& operator<<(std::ostream& out, const SignInCase& signIn) { return out << signIn.name; }

struct SignInTest : testing::TestWithParam<SignInCase> {
    struct Account {
        QString id, pin;
    };

    void useServer(const DataFolder& device) const {
        Preferences preferences(device);
        preferences.write("server", QStringLiteral("http://127.0.0.1:%1").arg(server->port()));
        preferences.save();
    }
    static Account accountOf(Program& program) {
        return {program.get<BackendUser>().UserId, *program.get<BackendUser>().CurrentPin.get()};
    }
    // Creates an account by a first start on the device, then plays with the given kingdom. The
    // program ends with this function, before the test opens its own on the device.
    Account found(const DataFolder& device, int kingdom) const {
        useServer(device);
        Program program(device);
        program.start();
        program.play(kingdom);
        return accountOf(program);
    }
    static QByteArray cloudText(const QString& id, const QString& pin) {
        return QString(R"({"UserId":"%1","CurrentPin":"%2","IsInitialized":true})").arg(id, pin).toUtf8();
    }
    QByteArray cloudText(Kept kept) const {
        // Garbage is JSON that breaks off after a key. The entries with PIN "1" pair a known id
        // with a PIN that does not fit.
        const QByteArray texts[] = {{},
                                    "{\"CurrentPin\":",
                                    cloudText(own.id, own.pin),
                                    cloudText(own.id, "1"),
                                    cloudText(other.id, other.pin),
                                    cloudText(other.id, "1")};
        return texts[int(kept)];
    }
    // Reads the server's database directly, so the check does not depend on the program under
    // test.
    std::string saveOf(const Account& account) const {
        ServerDatabase database(serverFolder.path("server"));
        const auto rows = database.run("SELECT value FROM saves WHERE account = ? AND key = 'LocalData'", {account.id});
        return rows.value(0).value("value").toString().toStdString();
    }
    void startServer() {
        server.emplace(GameServer::Settings{.folder = serverFolder.path("server")});
        ASSERT_NE(server->port(), 0);
    }

    void reply(Program& program, Reply reply) {
        using Comparison = SocialBackendUserDifferenceHandler;
        auto& comparison = program.get<Comparison>();
        // An answer that comes before the start waits for it restarts the game, as in play.
        ASSERT_TRUE(program.runUntil([&] {
            return comparison.Offer == Comparison::Open && (comparison.DelaysStart() || !program.component());
        }));
        if (reply == Reply::Decline) return comparison.Decline();
        // Declared outside the if, so that the outage lasts through Accept() and the wait for its
        // result.
        std::optional<Outage> outage;
        if (reply == Reply::AcceptOffline) outage.emplace(server);
        comparison.Accept();
        ASSERT_TRUE(program.runUntil([&] { return program.restarts || comparison.Offer == Comparison::None; }));
        if (!server) startServer();
    }

    CapturedLog log;
    TemporaryFolder serverFolder, ownDevice, otherDevice, newDevice;
    std::optional<GameServer> server{GameServer::Settings{.folder = serverFolder.path("server")}};
    // Depends on the members above: the folders and the server must exist before found() starts a
    // program.
    Account own = found(ownDevice, 1), other = found(otherDevice, 2);
    UnreliablePlatform platform;
};

TEST_P(SignInTest, endsInTheExpectedAccountAndLosesNoKingdom) {
    const SignInCase& signIn = GetParam();
    platform.trouble = signIn.trouble;
    platform.cloud = cloudText(signIn.cloud);
    const DataFolder& device = signIn.moment == Moment::NewDevice ? newDevice : ownDevice;
    useServer(device);
    // In play the preference is not set here, and SignIn is called by hand below.
    if (signIn.moment != Moment::Play) Preferences(device).write("SocialConnectOnStart", "1");

    Program program(device, platform);
    if (signIn.moment == Moment::Play) {
        ASSERT_EQ(program.start(), StartStatus::Undefined);
        program.get<SocialService>().SignIn(program.get<SocialUser>(), {});
    } else {
        program.runUntil([&] { return program.component(); });
    }
    if (signIn.reply != Reply::NotAsked) reply(program, signIn.reply);
    ASSERT_TRUE(program.runUntil([&] { return !program.component(); })) << "a start that fails is repeated";
    ASSERT_EQ(program.start(), StartStatus::Undefined);
    // The cloud is judged only when no platform answer is outstanding and the difference between
    // the accounts has been handled.
    ASSERT_TRUE(program.runUntil(
        [&] { return !platform.underWay && program.get<SocialUser>().BackendUserDifferenceHandled.get(); }));

    const Account current = accountOf(program);
    EXPECT_EQ(program.progress(), signIn.kingdom);
    // With kingdom 0 both comparisons must be false, so the account has to be a new one.
    EXPECT_EQ(current.id == own.id, signIn.kingdom == 1);
    EXPECT_EQ(current.id == other.id, signIn.kingdom == 2);
    // One restart is expected when the other account is accepted in play, as in acceptedInPlay,
    // and none in the other cases.
    EXPECT_EQ(program.restarts, signIn.moment == Moment::Play && signIn.kingdom == 2);
    // Whitespace is removed because the content counts, not how the JSON was laid out.
    EXPECT_EQ(platform.cloud.simplified().replace(" ", ""),
              signIn.cloudHoldsCurrentAccount ? cloudText(current.id, current.pin) : cloudText(signIn.cloud));

    // Plays once more before looking, so that progress saved to the wrong account would show in
    // one of the two saves.
    program.play(signIn.kingdom);
    EXPECT_THAT(saveOf(own), testing::HasSubstr(R"("progress":"1")"));
    EXPECT_THAT(saveOf(other), testing::HasSubstr(R"("progress":"2")"));
    for (const QString& secret : {own.pin, other.pin, program.get<JWTUtil>().GetUserToken()})
        EXPECT_THAT(log.lines, testing::Not(testing::Contains(testing::HasSubstr(secret.toStdString()))));
}

// In "refused" the cloud holds the other id with PIN "1": accepting it fails, kingdom 1 stays and
// the cloud gets the device's account. In "noConnection" the PIN could not be checked, so the
// cloud must keep the other account. The same holds for "unreadable", where the content was not
// seen at all.
const SignInCase signInCases[] = {
    {"firstSignIn", Moment::Start, Kept::Nothing, Trouble::None, Reply::NotAsked, 1, true},
    {"garbageInTheCloud", Moment::Start, Kept::Garbage, Trouble::None, Reply::NotAsked, 1, true},
    {"sameAccount", Moment::Start, Kept::Own, Trouble::None, Reply::NotAsked, 1, false},
    {"sameAccountOtherPin", Moment::Start, Kept::OwnWithOldPin, Trouble::None, Reply::NotAsked, 1, false},
    {"accepted", Moment::Start, Kept::Other, Trouble::None, Reply::Accept, 2, true},
    {"declined", Moment::Start, Kept::Other, Trouble::None, Reply::Decline, 1, true},
    {"refused", Moment::Start, Kept::OtherWithWrongPin, Trouble::None, Reply::Accept, 1, true},
    {"noConnection", Moment::Start, Kept::Other, Trouble::None, Reply::AcceptOffline, 1, false},
    {"signInNeverAnswers", Moment::Start, Kept::Other, Trouble::SignInSilent, Reply::NotAsked, 1, false},
    {"openFails", Moment::Start, Kept::Other, Trouble::OpenFails, Reply::NotAsked, 1, false},
    {"openThrows", Moment::Start, Kept::Other, Trouble::OpenThrows, Reply::NotAsked, 1, false},
    {"openNeverAnswers", Moment::Start, Kept::Other, Trouble::OpenSilent, Reply::NotAsked, 1, false},
    {"unreadable", Moment::Start, Kept::Other, Trouble::ReadFails, Reply::NotAsked, 1, false},
    {"unwritable", Moment::Start, Kept::Nothing, Trouble::WriteFails, Reply::NotAsked, 1, false},
    {"writeNeverAnswers", Moment::Start, Kept::Nothing, Trouble::WriteSilent, Reply::NotAsked, 1, false},
    {"declinedAndUnwritable", Moment::Start, Kept::Other, Trouble::WriteFails, Reply::Decline, 1, false},
    {"newDeviceFindsTheKingdom", Moment::NewDevice, Kept::Other, Trouble::None, Reply::NotAsked, 2, true},
    {"newDeviceNewPlayer", Moment::NewDevice, Kept::Nothing, Trouble::None, Reply::NotAsked, 0, true},
    {"newDeviceUnreadable", Moment::NewDevice, Kept::Other, Trouble::ReadFails, Reply::NotAsked, 0, false},
    {"acceptedInPlay", Moment::Play, Kept::Other, Trouble::None, Reply::Accept, 2, true},
    {"declinedInPlay", Moment::Play, Kept::Other, Trouble::None, Reply::Decline, 1, true},
    {"noConnectionInPlay", Moment::Play, Kept::Other, Trouble::None, Reply::AcceptOffline, 1, false},
};

INSTANTIATE_TEST_SUITE_P(Platform, SignInTest, testing::ValuesIn(signInCases), testing::PrintToStringParamName());

}
}
