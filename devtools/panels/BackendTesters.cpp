/*
 * Builds the developer pages that call the game's online services by hand. A page's constructor
 * registers buttons whose actions read the text fields at the moment of the press; Tester::press
 * runs them, prints what they return and turns exceptions into failures. The pages derived from
 * BackendTester take their services from a test account, while FacebookTest uses those injected
 * from the game's container. Some actions write a result back into a field, such as the id of a
 * new match, so that the next button can use it. The function at the end lists the pages under
 * their titles.
 */
#include "devtools/calls/AdminService.h"
#include "devtools/calls/BackendSerializers.h"
#include "devtools/calls/DiffUtil.h"
#include "devtools/calls/MatchBackend.h"
#include "devtools/library/JsonDiff.h"
#include "devtools/library/TextureCache.h"
#include "devtools/panels/TestAccounts.h"
#include "engine/platform/SocialNetwork.h"
#include "engine/scene/Stage.h"
#include "online/account/BackendUser.h"
#include "online/backend/TimeBackend.h"
#include "online/backend/VersionInfoService.h"
#include "online/chat/ChatConfigBackend.h"
#include "online/social/FBLogin.h"
#include "online/social/SocialBackend.h"
#include "online/social/SocialConnectsService.h"
#include "server/ServerSecrets.h"
#include "state/saving/RemoteSaveLoadService.h"

#include <QDeadlineTimer>
#include <QJsonDocument>
#include <QScopeGuard>

namespace Quillmere {

namespace {

double unixMillisecondsNow() { return double(QDateTime::currentMSecsSinceEpoch()); }
// The ISO form is one that Field::unixMilliseconds reads, so the default dates of a season can be
// sent unedited; dayIn(7) lies a week ahead.
QString dayIn(int days) { return QDate::currentDate().addDays(days).toString(Qt::ISODate); }

// Offers the account calls. The fields and the service reference are declared below the
// constructor but initialised before its body runs, so the buttons may use them. The fields
// register themselves as they are made, which gives the page the order of their declaration.
struct LoginTester : BackendTester {
    explicit LoginTester(TestAccounts& accounts) : BackendTester(accounts) {
        status = "The backend pages act as a test account, never as the one that is played. Empty fields mean its own.";
        button("CreateAccount", [this] { return create(); });
        button("Logout", [this] { auth.Logout(); });
        // A field left empty falls back to the account's own value, so the id or the PIN can be
        // replaced alone, for instance to try a wrong PIN.
        button("IsUserValid", [this] { return auth.IsUserValid(id(), secret()); });
        button("LoginUser", [this] { return auth.LoginUser(id(), secret()); });
        button("RefreshToken", [this] { return auth.RefreshToken(); });
        button("GetPin", [this] { return auth.GetPin(); });
        button("GetProfile", [this] { return auth.GetProfile(); });
        button("UpdateProfile", [this] { return auth.UpdateProfile({userName.text, {}, {}, email.text, {}, {}, {}}); });
        button("UpdateSocialData", [this] { return auth.UpdateSocialData({"test", profileId.text, {}, {}, {}}); });
        // No request is sent here; the texts that the four serializers make of one request are
        // printed below one another.
        button("Serializers", [this] {
            showRequest<GraphSerializerImplementation>();
            showRequest<DocumentSerializer>();
            showRequest<SerialisationAPISerializer>();
            showRequest<SerialisationAPISerializerSceneObject>();
        });
    }

    // The id is printed only after the creation has ended; an exception from it skips the line and
    // is reported by Tester::press.
    Routine create() {
        co_await account.create();
        say("The test account is " + account.id());
    }
    QString id() { return userId.text.isEmpty() ? account.id() : userId.text; }
    // A typed PIN comes first, then the account's current one. An account without a PIN yields an
    // empty text here, not an error.
    QString secret() {
        return pin.text.isEmpty() ? account.get<BackendUser>().CurrentPin.get().value_or("") : pin.text;
    }

    // A serializer that refuses the request throws std::logic_error. Catching it here prints the
    // refusal as that serializer's line and lets the following ones run; exceptions of other kinds
    // pass on and fail the button.
    template<class Serializer>
    void showRequest() {
        const UpdateProfileRequest request{userName.text, {}, {}, email.text, {}, {}, {}};
        try {
            say(typeName<Serializer>() + ": " + Serializer::SerializeObject(request));
        } catch (const std::logic_error& refusal) {
            say(typeName<Serializer>() + ": " + refusal.what());
        }
    }

    AuthService& auth = account.get<AuthService>();
    Field userId{this, "userId"}, pin{this, "pin", {}, Field::Secret}, userName{this, "userName", "Tess Tester"},
        email{this, "email", "tess@example.org"}, profileId{this, "socialProfileId", "tess"};
};

// Works on the test account's stored document. What the service reports through events, the
// listeners print or count as a failure, in addition to what the button's own action returns.
struct BackendTestSaveLoad : BackendTester {
    explicit BackendTestSaveLoad(TestAccounts& accounts) : BackendTester(accounts) {
        status = "Save replaces the test account's save document by an empty one.";
        saves.OnLoadingSucceeded.add(this, &BackendTestSaveLoad::showDownload);
        saves.OnNothingStored.add(*this, [this] { fail("Nothing is stored."); });
        saves.OnLoadingFailed.add(*this, [this](const RequestError& error) { fail(error.message); });
        saves.OnSavingFailed.add(*this, [this](const RequestError& error) { fail(error.message); });
        button("Save", [this]() -> Routine {
            // InitialSave stores the document that Initialize has just set, so the order matters.
            saves.Initialize({100, {}, {}});
            co_await saves.InitialSave();
        });
        button("Load", [this]() -> Routine { co_await saves.InitialLoad(); });
        button("UpdateToBackend", [this] { return patchIn(); });
        // The names are split at the commas and not trimmed, so "Increment,Data" asks for two
        // values, and a space after the comma would become part of a name.
        button("LoadValues", [this] { return games.LoadValues("LocalData", values.text.split(',')); });
        button("Save value", [this] { return saves.Save(key.text, value.text); });
        // SaveSync answers with a plain bool, which Tester would print but not judge, so false is
        // turned into a failure here.
        button("SaveSync value", [this] {
            if (!saves.SaveSync(key.text, value.text)) fail("The value has not arrived.");
        });
        button("Load value", [this] { return saves.Load<QString>(key.text); });
        button("DeleteGame", [this] { return games.DeleteGame(key.text); });
    }

    // Runs after a successful load. The first download has nothing to be compared with; a later
    // one is compared with the copy kept from the one before. The copy is replaced last, as the
    // differences would otherwise be empty.
    void showDownload() {
        say(StringSerializationAPI::Serialize(saves.Document()));
        if (downloaded)
            say("Since the last download: " + toJson(JsonDiff::FromObjects(*downloaded, saves.Document()).Diffs));
        downloaded = saves.Document();
    }

    /// Puts the value into the stored document under the key.
    Async<UpdateSaveGameResponse> patchIn() {
        // The stored document is loaded first, so that its other keys stay as they are and only
        // this one is set; with the default fields, "Motto" becomes "Bread for all".
        LocalData document = co_await saves.Load<LocalData>("LocalData");
        // The patcher is made from the document as it was loaded, before the value is set, and
        // receives the changed one afterwards. Setting the value earlier would leave it without
        // the old state.
        DocumentPatcher patcher(games, document);
        document.Data.set(key.text, value.text);
        co_return co_await patcher.UpdateToBackend(document);
    }

    RemoteSaveLoadService& saves = account.get<RemoteSaveLoadService>();
    SaveGameService& games = account.get<SaveGameService>();
    // Empty until the first download, then the document of the latest one.
    std::optional<LocalData> downloaded;
    Field key{this, "key", "Motto"}, value{this, "value", "Bread for all"}, values{this, "values", "Increment,Data"};
};

// The season's id links the buttons: GetCurrentSeason fills it in, and the calls for scores and
// ranks use it. An id or a count that is no whole number is sent as 0, while an unreadable date
// throws before AddSeason is called.
struct SeasonBackendTester : BackendTester {
    explicit SeasonBackendTester(TestAccounts& accounts) : BackendTester(accounts) {
        button("GetCurrentSeason", [this] { return takeCurrent(); });
        button("AddSeason", [this] {
            return seasons.AddSeason(seasonID.number(), start.unixMilliseconds(), end.unixMilliseconds(), reward.text);
        });
        button("GetSeason", [this] { return seasons.GetSeason(seasonID.number()); });
        button("GetAllSeasons", [this] { return seasons.GetAllSeasons(start.unixMilliseconds()); });
        button("AddScore", [this] { return seasons.AddScore(seasonID.number(), score.number()); });
        button("GetRank", [this] { return seasons.GetRank(seasonID.number()); });
        button("GetRanks", [this] { return seasons.GetRanks(seasonID.number(), from.number(), count.number()); });
    }

    // Copies the first season's id into the field, so that AddScore or GetRank can follow at once.
    // Without a current season the field keeps its text; the check for a missing list must come
    // before the look into it.
    Async<SeasonResponse> takeCurrent() {
        const SeasonResponse current = co_await seasons.GetCurrentSeason();
        if (current.seasons && !current.seasons->empty())
            seasonID.text = QString::number(current.seasons->front().seasonID);
        co_return current;
    }

    SeasonBackend& seasons = account.get<SeasonBackend>();
    Field seasonID{this, "seasonID"}, start{this, "seasonStart", dayIn(0)}, end{this, "seasonEnd", dayIn(7)},
        reward{this, "reward", "{}"}, score{this, "score", "10"}, from{this, "from", "0"}, count{this, "count", "10"};
};

struct VersionAndTimeTester : BackendTester {
    explicit VersionAndTimeTester(TestAccounts& accounts) : BackendTester(accounts) {
        button("GetVersionInfo", [this] { return versions.GetVersionInfo(); });
        button("AuthorizedGet", [this] { return versions.AuthorizedGet(); });
        button("GetTime", [this] { return account.get<TimeBackend>().GetTime(); });
    }

    // The base class is constructed before this member, so the account is already there to hand
    // out its RequestHandler.
    VersionInfoService versions{account.get<RequestHandler>()};
};

// The lookups pass the text of rooms as it stands, while adding and removing split it into a list
// of rooms.
struct ChatConfigBackendTester : BackendTester {
    explicit ChatConfigBackendTester(TestAccounts& accounts) : BackendTester(accounts) {
        button("AddChatConfig", [this] { return backend.AddChatConfig(config()); });
        button("GetChatConfig", [this] { return backend.GetChatConfig(rooms.text); });
        button("GetChatConfigs", [this] { return backend.GetChatConfigs(rooms.text); });
        button("RemoveChatConfig", [this] { return backend.RemoveChatConfig(config()); });
        // The time is taken at the press and not when the page opens, so messages sent in the
        // meantime are not cut off by an old moment.
        button("GetAllMessages", [this] { return backend.GetAllMessages(unixMillisecondsNow(), rooms.text, 100); });
        button("GetMissedMessages",
               [this] { return backend.GetMissedMessages(unixMillisecondsNow(), rooms.text, 100); });
    }

    // Built anew from the fields for each press. The text "tavern,market" becomes two rooms, and a
    // port that is no whole number becomes 0.
    Chat::ChatConfig config() const { return {rooms.text.split(','), url.text, port.number()}; }

    ChatConfigBackend backend{account.get<RequestHandler>()};
    Field url{this, "url", "http://127.0.0.1"}, port{this, "port", "7070"}, rooms{this, "rooms", "tavern"};
};

// Chats over a connection whose course is reported by events. Connect asks the backend for the
// room's configuration and opens the connection, the OnConnect listener joins the room, and Send
// then writes into it.
struct ChatTester : BackendTester {
    explicit ChatTester(TestAccounts& accounts) : BackendTester(accounts) {
        chat->OnConnect.add(this, &ChatTester::join);
        chat->OnDisconnect.add(*this, [this] { tell("Disconnect", "Disconnected"); });
        chat->OnError.add(*this, [this](const QStringList&) { fail("Error"); });
        chat->OnInfo.add(*this, [this](const Chat::ChatInfo& info) { say(info.ToString()); });
        chat->OnMessage.add(*this, [this](const Chat::ChatMessage& received) { say(received.ToString()); });
        button("Connect", [this] { return connect(); });
        button("Send", [this] { send(); });
        button("Disconnect", [this] { chat->Disconnect(); });
    }

    // Ends only when the connection stands or has failed, so the page stays busy meanwhile. A
    // refused lookup is merely printed, but it leaves configs empty, and the check after it makes
    // that a failure.
    Routine connect() {
        std::vector<Chat::ChatConfig> configs;
        try {
            configs = (co_await backend.GetChatConfig(room.text)).configs;
        } catch (const RequestError& error) {
            say(error.message);
        }
        if (configs.empty() || configs.front().rooms.isEmpty()) co_return fail("Error Connect");
        // Kept before connecting, because join reads it as soon as OnConnect comes, and send needs
        // it later.
        chatConfig = configs.front();
        // A second press replaces the running connection instead of opening another beside it.
        if (chat->IsConnected()) chat->Disconnect();
        chat->Connect(*chatConfig);
        const QDeadlineTimer patience(10'000);
        // Three things end the wait: the connection, a failure set by the OnError listener, or ten
        // seconds running out. Tester::press has reset the outcome before, so a failure of an
        // earlier button cannot end it.
        co_await until([&] { return chat->IsConnected() || outcome == Outcome::Failure || patience.hasExpired(); });
        if (!chat->IsConnected()) fail("Error Connect");
    }

    // Joins the first room of the configuration; connect has already turned away a configuration
    // without rooms.
    void join() {
        tell("Connect", "Connected");
        chat->Join(chatConfig->Rooms().front());
    }

    // Needs the configuration from connect and a readable token, as the message carries the
    // sender's id, name and picture from that token.
    void send() {
        const auto sender = account.get<JWTUtil>().GetTokenData();
        if (!chatConfig || !sender) return fail("Connect first.");
        chat->Send({{sender->userId, sender->name, sender->profileImageURL},
                    chatConfig->Rooms().front(),
                    message.text,
                    unixMillisecondsNow()});
    }

    // Unlike say, this puts different words on the page and into the log. The outcome is left
    // alone.
    void tell(const QString& onPage, const QString& inLog) {
        lines << onPage;
        Log::info(inLog);
    }

    ChatConfigBackend backend{account.get<RequestHandler>()};
    std::optional<Chat::ChatConfig> chatConfig;
    Field room{this, "room", "fhb"}, message{this, "message", "chat.message.1"};
    // Declared last and therefore destroyed first, while the configuration that join reads still
    // exists.
    const std::unique_ptr<Chat> chat = account.make<Chat>();
};

// Plays through a match between two test accounts. FindMatch leaves the match's id in the field
// for FinishMatch; skip and limit serve both GetMatches and GetRanks.
struct MatchBackendTester : BackendTester {
    explicit MatchBackendTester(TestAccounts& accounts) : BackendTester(accounts), opponent(accounts.opponent) {
        status = "A second test account is the opponent. An empty id means the first.";
        button("FindMatch", [this] { return find(); });
        button("FinishMatch", [this] { return matches.FinishMatch(matchID.text, idIn(winnerID)); });
        button("GetMatches", [this] { return matches.GetMatches(skip.number(), limit.number()); });
        button("UpdateGameData", [this] { return matches.UpdateGameData(gameData.text); });
        button("GetGameData", [this] { return matches.GetGameData(idIn(userID)); });
        button("GetRank", [this] { return matches.GetRank(idIn(userID)); });
        button("GetRanks", [this] { return matches.GetRanks(league.number(), skip.number(), limit.number()); });
    }

    // The opponent signs in first, so that there is a second account when the match is sought. An
    // exception there ends the action before FindMatch is called.
    Async<FindMatchResponse> find() {
        co_await opponent.signIn();
        const FindMatchResponse match = co_await matches.FindMatch();
        matchID.text = match.matchID;
        co_return match;
    }
    // An empty field stands for the first test account, so FinishMatch with an empty winnerID
    // names that account as the winner.
    QString idIn(const Field& field) { return field.text.isEmpty() ? account.id() : field.text; }

    // Belongs to the TestAccounts object, which must outlive the page.
    TestAccount& opponent;
    MatchBackend matches{account.get<RequestHandler>()};
    Field matchID{this, "matchID"}, winnerID{this, "winnerID"}, league{this, "league", "1"}, skip{this, "skip", "0"},
        limit{this, "limit", "10"}, userID{this, "userID"}, gameData{this, "gameData", "three sheep"};
};

// Calls the administrator's part of the backend. The admin service is built from the test
// account's own RequestHandler and JWTUtil, so both work through the same objects, and the last
// button signs the test account in again.
struct AdminTester : BackendTester {
    AdminTester(TestAccounts& accounts, const DataFolder& folder)
        : BackendTester(accounts), ownServer(folder.path("server")) {
        status = "Without a PIN, that of the game's own server is taken. Without an id, UpdateValues patches the test "
                 "account.";
        button("CreateDefaultAccount", [this] { return admin.CreateDefaultAccount(); });
        button("AdminLoginUser", [this] { return admin.AdminLoginUser({AdministratorName, secret()}); });
        button("RefreshToken", [this] { return admin.RefreshToken(); });
        button("UpdateValues", [this] {
            // The default text is a list with one step, which replaces Increment in the save game
            // by 7; more steps may stand in the list.
            const auto steps = fromJson<std::vector<PatchObject>>(patch.text.toUtf8());
            return admin.UpdateValues(key.text, steps, userId.text.isEmpty() ? account.id() : userId.text);
        });
        button("CreateAccount", [this] { return create(); });
        // The id is passed as typed, so an empty one is not replaced by the test account's as it
        // is for UpdateValues. Only the exact text "true" asks for a ban; "True" or "yes" pass
        // false.
        button("DeleteUser", [this] { return admin.DeleteUser(userId.text, ban.text == "true"); });
        button("GetBannedUsers", [this] { return admin.GetBannedUsers(given(from), given(limit)); });
        button("DeleteBan", [this] { return admin.DeleteBan(userId.text, profileId.text, email.text); });
        button("Log in as tester", [this] {
            // The account's own id and PIN are used here, whatever the fields of the page say.
            const BackendUser& user = account.get<BackendUser>();
            return account.get<AuthService>().LoginUser(user.UserId, user.CurrentPin.get().value_or(""));
        });
    }

    // The new user's id is decoded from the token in the answer and written into the field, ready
    // for DeleteUser. A token without data makes value() throw, and the button fails.
    Async<LoginResponse> create() {
        const AdminLoginRequest profile{name.text, {}, {}, email.text, {}, {}, "en"};
        const LoginResponse created = co_await admin.CreateAccount(profile);
        userId.text = JWTUtil::GetTokenData(created.token).value().userId;
        co_return created;
    }
    // The server's file is read on each call and only when no PIN is typed, so a typed one works
    // without that file.
    QString secret() const { return pin.text.isEmpty() ? QString(ownServer.read(AdministratorPinFile)) : pin.text; }
    // Tells a value left out from a zero: an empty field gives nullopt, "20" gives 20, and "abc"
    // gives 0.
    static std::optional<int> given(const Field& field) {
        return field.text.isEmpty() ? std::nullopt : std::optional(field.number());
    }

    const Folder ownServer;
    AdminService admin{account.get<RequestHandler>(), account.get<JWTUtil>()};
    Field pin{this, "pin", {}, Field::Secret}, userId{this, "userId"}, name{this, "name", "Rowdy Rook"},
        email{this, "email", "rook@example.org"}, profileId{this, "socialProfileId"}, ban{this, "ban", "true"},
        from{this, "from"}, limit{this, "limit"}, key{this, "key", "LocalData"},
        patch{this, "patchJson", R"([{"op":"replace","path":"/saveGame/Increment","value":7}])"};
};

// Key and id together name a link for UpdateSocial and GetSocial, while RemoveSocial needs the key
// alone.
struct SocialBackendTester : BackendTester {
    explicit SocialBackendTester(TestAccounts& accounts) : BackendTester(accounts) {
        button("UpdateSocial", [this] { return social.UpdateSocial(socialKey.text, socialID.text); });
        button("GetSocial", [this] { return find(); });
        button("RemoveSocial", [this] { return social.RemoveSocial(socialKey.text); });
    }

    Async<GetSocialResponse> find() {
        const GetSocialResponse found = co_await social.GetSocial(socialKey.text, socialID.text);
        // An empty token means that nobody is linked, which is an answer and no failure. It must
        // not reach value(), which throws when a token holds no data.
        say(found.token.isEmpty() ? "No account is linked."
                                  : "Linked to account " + JWTUtil::GetTokenData(found.token).value().userId);
        co_return found;
    }

    SocialBackend social{account.get<RequestHandler>()};
    Field socialKey{this, "socialKey", "Facebook"}, socialID{this, "socialID", "tess"};
};

// Tries the social network with the services of the running game, as it derives from Tester and
// not from BackendTester. It is itself the callback of FBLogin, whose results come in through
// OnSignIn and OnError.
struct FacebookTest : Tester, ILoginCallback {
    FacebookTest(Container& game, SocialNetwork& network, Stage& stage, FBLogin& login, SocialConnectsService& connects)
        : network(network), frames(stage.frames()), pictures(game.make<TextureCache>()) {
        network.activate();
        // This failure shows as soon as the page opens. The buttons are added all the same, and
        // the next press resets the outcome.
        if (!network.isAvailable()) fail("Facebook: Error Init");
        pictures->LoadCache("Profiles");
        button("SignIn", [this] { return SignIn(); });
        button("SignOut", [this] {
            say("Facebook: SignOut");
            // The constructor's parameter has the same name and is not captured, so this-> is
            // needed to reach the member.
            this->network.signOut();
        });
        button("FBLogin", [this, &login] { return login.SignIn(*this); });
        button("CreateDummy", [] { return User::CreateDummy(); });
        button("LinkedProfiles", [&connects] { return connects.LinkedProfiles(); });
    }

    void OnSignIn(const User& userData) override { say(userData.ToString()); }
    void OnError(const User&, const QString& error) override { fail(error); }

    // Prints the wanted permissions, waits until the network's screen is closed and then prints
    // the granted ones, which may be fewer. Closing the screen without signing in ends in a
    // failure, and no profile is requested.
    Routine SignIn() {
        say("Facebook: SignIn");
        for (const QString& permission : permissions)
            say("Facebook: Required Permission: " + permission);
        co_await standStillUntilClosed();
        if (!network.isSignedIn()) co_return fail("Facebook: Unauthorized");
        for (const QString& permission : network.grantedPermissions())
            say("Facebook: Granted Permission: " + permission);
        co_await showProfile();
    }

    /// Stops the game's time while the network's screen covers the game.
    Routine standStillUntilClosed() {
        frames.setTimeScale(0);
        // The guard sets the time going again however the routine ends: by return, by an exception
        // or by being destroyed while it waits. Without it the game would stand still after an
        // error.
        const auto goOn = qScopeGuard([&frames = frames] { frames.setTimeScale(1); });
        // The callback holds a copy of this task, and completing that copy ends the wait below.
        const Task<void> closed;
        network.signIn(permissions, {*this, [closed] { closed.complete(); }});
        co_await closed;
    }

    // The request is printed with its placeholder; the access token is filled in only for the call
    // itself and so stays out of the page and the log.
    Routine showProfile() {
        say("Facebook: Graph Request " + meGraphInfo);
        const Task<QVariantMap> reply;
        // The task is completed after an error too, as the routine would otherwise wait forever.
        const auto take = [this, reply](const QString& error, const QVariantMap& fields) {
            if (!error.isEmpty()) fail(error);
            reply.complete(fields);
        };
        network.query(QString(meGraphInfo).replace("{0}", network.accessToken()), {*this, take});
        const QVariantMap profile = co_await reply;
        say("Facebook: Graph Response " + QJsonDocument::fromVariant(profile).toJson(QJsonDocument::Compact));

        // Follows picture, data and url down the nested maps. A missing step gives an empty map,
        // so the result is then an empty text and no exception.
        const QString url = profile["picture"].toMap().value("data").toMap().value("url").toString();
        // The cache is asked twice: first to spare a download, then to learn whether the picture
        // has really arrived.
        if (!pictures->HasCached(url)) co_await pictures->DownloadAndCache(url);
        pictures->HasCached(url) ? say("The picture is in " + pictures->PathToCache()) : fail("No picture came.");
    }

    SocialNetwork& network;
    Frames& frames;
    const std::unique_ptr<TextureCache> pictures;
    const QStringList permissions{"email", "public_profile", "user_friends"};
    const QString meGraphInfo =
        "me?access_token={0}&fields=id,name,gender,locale,first_name,last_name,picture.width(256).height(256)";
};

}

// A title is the key by which TesterPanel finds a page, and the first match wins, so titles must
// differ across all lists and not just in this one. DevPagesPlayedTest also names some of them,
// such as "Matches", so renaming one needs a change there.
TesterKinds backendTesters() {
    return {
        testerKind<LoginTester>("Login"),
        testerKind<BackendTestSaveLoad>("Save game"),
        testerKind<SeasonBackendTester>("Ranking"),
        testerKind<VersionAndTimeTester>("Version and time"),
        testerKind<ChatConfigBackendTester>("Chat configuration"),
        testerKind<ChatTester>("Chat"),
        testerKind<MatchBackendTester>("Matches"),
        testerKind<AdminTester>("Administration"),
        testerKind<SocialBackendTester>("Social data"),
        testerKind<FacebookTest>("Social network"),
    };
}

}
