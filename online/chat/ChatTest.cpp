#include "app/testing/TestWorld.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/ComesTrue.h"
#include "engine/testing/StagePictures.h"
#include "online/account/BackendUser.h"
#include "online/alias/PlayerAliasViewModel.h"
#include "online/backend/JWTUtil.h"
#include "online/chat/AsyncScrollerChat.h"
#include "online/chat/ChatBlockedWonderButton.h"
#include "online/chat/ChatConfigBackend.h"
#include "online/chat/ChatInstaller.h"
#include "online/chat/ChatPickers.h"
#include "online/chat/ChatTabBadge.h"
#include "online/chat/ChatView.h"
#include "online/chat/WonderChatService.h"
#include "online/testing/ScriptedServer.h"
#include "online/testing/TestDevice.h"
#include "server/testing/ChatWire.h"
#include "server/testing/Outage.h"
#include "ui/pictures/AsyncTextureLoader.h"
#include "ui/popups/AdvisorPopupViewModel.h"

#include <QBuffer>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

/// Player "1" with an alias, on a real server.
struct ChatTest : testing::Test, TestWorld {
    ChatTest() {
        useShippedContent();
        config.backendConfig.liveConfig->serverPort = settings.port = server->port();
        phone.get<JWTUtil>().SaveUserToken(ChatWire::tokenOf(*server, "1"));
        phone.get<BackendUser>().UserId = "1";
        services.instance(phone.get<RequestHandler>());
        services.instance(phone.get<JWTUtil>());
        services.instance(phone.get<BackendUser>());
        container.instance(phone.get<HttpClient>());
        installChat(services);
        auto& player = get<PlayerAliasViewModel>();
        player.SetNamePrefixId("account.wheel.names.1");
        player.SetNamePostfixId("account.wheel.surnames.1");
        player.SetImageName("profil-kreis-1");
        player.SetAliasType(AliasType::Wheel);
    }
    ~ChatTest() override { Component::tearDownBelow(stage.root()); }

    template<class T>
    T& add(const QByteArray& qml) {
        auto* look = new QQmlComponent(&stage, &stage);
        look->setData("import QtQuick\nimport Fernhallow\n" + qml, QUrl());
        return create<T>(services, look, &stage.root());
    }
    void openTab() {
        composer =
            &add<ChatView>("Panel { anchors.centerIn: parent; width: Math.min((parent?.width || 900) - 32, 860); "
                           "height: (parent?.height || 700) - 110; ChatTabLook { anchors.margins: 20 } }");
        list = findOn<AsyncScrollerChat>(composer->object());
        ASSERT_TRUE(comes([&] { return get<Chat>().IsConnected() && !list->isLoading(); }));
    }
    bool comes(const std::function<bool()>& condition) {
        return comesTrue(condition, [this] { frames.run(0); });
    }
    bool lists(int count) {
        return comes([&] { return list->Values().size() == count; });
    }
    ChatItemArgs item(int index) { return list->Values().value(index).value<ChatItemArgs>(); }
    ChatMessageRecord fromBen(const QString& message, double secondsAgo = 0) {
        return {"2",     "account.wheel.names.4;account.wheel.surnames.2",           "profil-kreis-5", "fhb",
                message, double(clock.utc().toMSecsSinceEpoch()) - 1000 * secondsAgo};
    }

    TemporaryFolder serverFolder;
    GameServer::Settings settings{.folder = serverFolder.path(""),
                                  .chat = {.frames = {1000, {}}, .messages = {1000, {}}}};
    std::optional<GameServer> server{settings};
    TestDevice phone{server->port()};
    ChatView* composer = nullptr;
    AsyncScrollerChat* list = nullptr;
};

TEST_F(ChatTest, aPickComesBackAndPausesTheComposer) {
    openTab();
    EXPECT_TRUE(list->isEmpty());
    composer->open(ChatView::MessagePicker);
    composer->sendMessage("chat.message.1");
    ASSERT_TRUE(lists(1));
    EXPECT_TRUE(item(0).IsMyMessage);
    EXPECT_EQ(item(0).MessengerName, "Brave Baker");
    EXPECT_EQ(item(0).Message, "Hello, neighbours!");

    pass(3.5);
    composer->open(ChatView::EmojiPicker);
    EXPECT_EQ(composer->property("picker").toInt(), ChatView::NoPicker);
    EXPECT_EQ(composer->property("countdown").toInt(), 1);
    pass(1.5);
    composer->open(ChatView::EmojiPicker);
    EXPECT_EQ(composer->property("picker").toInt(), ChatView::EmojiPicker);
}

TEST_F(ChatTest, theHistoryComesInPagesWithEveryMessageOnce) {
    ChatWire ben(*server, "2");
    for (int age = 130; age > 0; --age)
        ben.say(fromBen("emoji-smile", age)), ben.nextMessage();
    openTab();
    ASSERT_TRUE(lists(100));
    ben.say(fromBen("emoji-smile", 1));
    ben.say(fromBen("emoji-wow"));
    ASSERT_TRUE(comes([&] { return item(0).Emoji == "emoji-wow"; }));
    list->setProperty("rowsAhead", 1000);
    ASSERT_TRUE(comes([&] { return list->property("ended").toBool(); }));
    ASSERT_EQ(list->Values().size(), 131);
    for (int age = 0; age <= 130; ++age)
        EXPECT_EQ(item(age).TimeStamp, DateTime(clock.utc().addSecs(-age)));
}

TEST_F(ChatTest, comesBackWithItsServerAndShowsWhatWasMissed) {
    const CapturedLog log;
    openTab();
    const Outage outage(server);
    ASSERT_TRUE(comes([&] { return !get<Chat>().IsConnected(); }));
    composer->sendEmoji("emoji-sad");
    EXPECT_THAT(log.lines, testing::Contains("error: Chat not connected - call connect first"));
    EXPECT_FALSE(composer->property("paused").toBool());

    server.emplace(settings);
    ChatWire ben(*server, "2");
    ben.say(fromBen("chat.message.2", 1));
    ben.nextMessage();
    ASSERT_TRUE(lists(1));
    composer->sendEmoji("emoji-smile");
    EXPECT_TRUE(lists(2));
    EXPECT_TRUE(ben.nextMessage().contains("emoji-smile"));

    setShown(*composer->object(), false);
    EXPECT_FALSE(get<Chat>().IsConnected());
    EXPECT_EQ(ben.next(), R"(42["info",{"userCount":1}])");
}

TEST_F(ChatTest, anEntryShowsOnlyKnownTextsAndTheLocalTime) {
    const double morning = double(QDateTime({2027, 3, 5}, {9, 7}).toMSecsSinceEpoch());
    const ChatItemArgs entry =
        get<WonderChatService>().CreateChatItemArgs({{"2", "Ben", ""}, {}, "chat.empty", morning});
    EXPECT_EQ(entry.DateString, "05.03. at 09:07");
    EXPECT_EQ(entry.MessengerName, "Ben");
    EXPECT_EQ(entry.Message + entry.Emoji, "");
    EXPECT_FALSE(entry.IsMyMessage);
}

TEST_F(ChatTest, keysWithTheSameTextSendTheLaterKey) {
    localizer.Load({{"en", {{"a", "Hi"}, {"b", "Bye"}, {"c", "Hi"}}}});
    config.chatConfig.messages = {"a", "b", "c"};
    EXPECT_EQ(add<Messages>("Item { Messages { distinct: false } }").Count(), 3);
    const Messages& distinct = add<Messages>("Item { Messages {} }");
    EXPECT_EQ(distinct.Count(), 2);
    EXPECT_EQ(distinct.Child(0).toMap()["key"].toString(), "c");
}

TEST_F(ChatTest, theBadgeTellsOfMessagesWhileAnotherTabIsShown) {
    auto& badge = add<ChatTabBadge>(
        "Item { ViewStack { id: tabs; type: ViewStackType.WonderTabStack } ChatTabBadge { viewStack: tabs } }");
    frames.run(0);
    const auto shownAfter = [&](ViewKind tab, bool hasMessage) {
        findOn<ViewStack>(badge.object())->This(tab);
        if (hasMessage) get<WonderChatService>().OnMessageReceived({});
        return badge.property("shown").toBool();
    };
    EXPECT_FALSE(shownAfter(ViewKind::ChatTab, true));
    EXPECT_FALSE(shownAfter(ViewKind::WonderTab, false));
    EXPECT_TRUE(shownAfter(ViewKind::WonderTab, true));
    EXPECT_TRUE(shownAfter(ViewKind::RankingTab, false));
    EXPECT_FALSE(shownAfter(ViewKind::ChatTab, false));
}

TEST_F(ChatTest, aPlayerWithoutAnAliasIsLedToTheAccountScreen) {
    get<PlayerAliasViewModel>().SetAliasType(AliasType::None);
    const auto& screens = add<ViewStack>("Item { ViewStack { type: ViewStackType.ScreenStack } }");
    openTab();
    auto& layer = *findOn<ChatBlockedWonderButton>(composer->object());
    EXPECT_TRUE(layer.property("blocks").toBool());
    layer.click();
    EXPECT_EQ(screens.GetActiveViewType(), ViewKind::AccountScreen);
    const auto* advisor = findBelow<AdvisorPopupViewModel>(&stage.root());
    ASSERT_TRUE(advisor);
    EXPECT_EQ(advisor->property("advice").toString(), "ChooseAliasChat");

    get<PlayerAliasViewModel>().SetAliasType(AliasType::Wheel);
    EXPECT_FALSE(layer.property("blocks").toBool());
}

TEST_F(ChatTest, aDevelopersServerPassesOnAPictureFromTheWeb) {
    QImage photo(90, 60, QImage::Format_RGB32);
    photo.fill(0x6f9ceb);
    QBuffer file;
    photo.save(&file, "png");
    const ScriptedServer web({{200, file.data()}});
    server.reset();
    settings.isForDevelopers = true;
    server.emplace(settings);

    ChatWire ben(*server, "2");
    for (const int age : {2, 1}) {
        ChatMessageRecord message = fromBen("chat.message.1", age);
        message.imageURL = QString("http://127.0.0.1:%1/ben.png").arg(web.serverPort());
        ben.say(message), ben.nextMessage();
    }
    openTab();
    EXPECT_EQ(picturesOf(stage, "chat-web"), "");
    ASSERT_TRUE(comes([&] {
        const auto* picture = findBelow<WebPicture>(composer->object());
        return picture && picture->object()->parent()->parent()->property("source").toUrl().scheme() == "image";
    }));
    EXPECT_THAT(web.requests, testing::ElementsAre("GET /ben.png"));
}

TEST_F(ChatTest, operatorsKeepTheConfigurationsAndPlayersReadThem) {
    ChatConfigBackend rooms(phone.get<RequestHandler>());
    const Chat::ChatConfig other{{"a", "b"}, "https://chat.example", 0};
    EXPECT_THROW(phone.run(rooms.AddChatConfig(other)), RequestError);
    server->nameOperator("1");
    phone.run(rooms.AddChatConfig(other));
    EXPECT_EQ(phone.run(rooms.GetChatConfig("b")).configs.at(0).URI(), "https://chat.example");
    EXPECT_EQ(phone.run(rooms.GetChatConfig("fhb")).configs.at(0).port, server->port());
    EXPECT_EQ(phone.run(rooms.GetChatConfigs("b")).configs.size(), 2u);
    phone.run(rooms.RemoveChatConfig(other));
    EXPECT_TRUE(phone.run(rooms.GetChatConfig("b")).configs.empty());

    ChatWire ben(*server, "2");
    for (const double timestamp : {1546300800123.5, 1546300800123.6})
        ben.say({"2", "", "", "fhb", "emoji-cool", timestamp}), ben.nextMessage();
    const auto older = phone.run(rooms.GetAllMessages(1546300800123.5, "fhb", 9)).messages;
    const auto missed = phone.run(rooms.GetMissedMessages(1546300800123.5, "fhb", 9)).messages;
    ASSERT_TRUE(older.size() == 1 && missed.size() == 1);
    EXPECT_LT(older[0].timestamp, missed[0].timestamp);
}

TEST_F(ChatTest, pictures) {
    openTab();
    EXPECT_EQ(picturesOf(stage, "chat-empty"), "");
    composer->open(ChatView::CombinedPicker);
    EXPECT_EQ(picturesOf(stage, "chat-empty-picker"), "");
    composer->close();
    ChatWire ben(*server, "2");
    int count = 0;
    for (const char* said :
         {"chat.message.1", "emoji-party", "chat.message.6", "chat.message.5", "emoji-thumb", "chat.message.2"}) {
        count % 2 ? get<WonderChatService>().Send(said) : ben.say(fromBen(said));
        ASSERT_TRUE(lists(++count));
    }
    EXPECT_EQ(picturesOf(stage, "chat"), "");
    composer->open(ChatView::CombinedPicker);
    EXPECT_EQ(picturesOf(stage, "chat-picker"), "");
}

}
}
