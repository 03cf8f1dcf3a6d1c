#include "engine/network/HttpClient.h"
#include "engine/scene/Stage.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/ComesTrue.h"
#include "engine/testing/ManualClock.h"
#include "online/testing/ScriptedServer.h"
#include "ui/pictures/AsyncTextureLoader.h"
#include "ui/pictures/LoadedWebImagesData.h"

#include <QBuffer>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

QByteArray png(int width, int height) {
    QImage picture(width, height, QImage::Format_RGB32);
    picture.fill(Qt::red);
    QBuffer buffer;
    picture.save(&buffer, "png");
    return buffer.data();
}

/// Two rows of one list.
struct WebPictureTest : testing::Test {
    WebPictureTest() {
        container.instance(stage);
        container.instance(pictures);
        look.setData(R"(import QtQuick; import Fernhallow
            Item {
                AsyncTextureLoader { id: queue }
                Repeater { model: 2; Image { source: picture.source; WebPicture { id: picture; loader: queue } } }
            })",
                     QUrl());
        forEachBelow(create<QQuickItem>(container, &look), [this](QObject& below) {
            if (auto* row = qobject_cast<WebPicture*>(&below)) rows << row;
        });
        frames.run(0);
    }
    ~WebPictureTest() override { Component::tearDownBelow(stage.root()); }

    void ask(int row, const ScriptedServer& server, const QString& path) {
        rows[row]->setProperty("url", QString("http://127.0.0.1:%1%2").arg(server.serverPort()).arg(path));
    }
    void settle() {
        const auto loads = [](WebPicture* row) { return row->property("loading").toBool(); };
        comesTrue([&] { return std::ranges::none_of(rows, loads); });
    }
    bool shows(int row) { return rows[row]->object()->property("implicitWidth").toDouble() > 0; }

    ManualClock clock;
    Frames frames{clock};
    HttpClient http;
    Container container;
    Stage stage{frames};
    LoadedWebImagesData pictures{http, stage};
    QQmlComponent look{&stage};
    QList<WebPicture*> rows;
};

TEST_F(WebPictureTest, downloadsEachWantedAddressOnce) {
    const ScriptedServer server({{200, png(300, 400)}});
    ask(0, server, "/a");
    ask(1, server, "/dropped");
    ask(1, server, "/a");
    settle();
    EXPECT_THAT(server.requests, ElementsAre("GET /a"));
    EXPECT_TRUE(shows(0) && shows(1));

    rows[0]->setProperty("url", "");
    EXPECT_FALSE(shows(0));
}

TEST_F(WebPictureTest, refusesWhatIsNoSmallPictureAndAsksAgainNextTime) {
    const std::tuple<int, QByteArray, const char*> cases[] = {
        {404, "gone", "404"},
        {200, R"(<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"/>)", "no picture"},
        {200, png(2049, 1), "picture is too large"},
        {200, png(8, 8) + QByteArray(5'000'000, 0), "answer is too large"},
    };
    for (const auto& [status, body, reason] : cases) {
        const CapturedLog log;
        const ScriptedServer server({{status, body}, {200, png(8, 8)}});
        ask(0, server, "/a");
        settle();
        EXPECT_FALSE(shows(0)) << reason;
        EXPECT_THAT(log.lines, ElementsAre(AllOf(HasSubstr("Failed to load texture from URL "), HasSubstr(reason))));
        ask(1, server, "/a");
        settle();
        EXPECT_TRUE(shows(1)) << reason;
    }
}

TEST_F(WebPictureTest, keepsOnlySoManyPictures) {
    const QImage picture(192, 192, QImage::Format_RGB32);
    for (int i = 0; i < 1000; ++i)
        pictures.SetTexture(QString::number(i), picture);
    EXPECT_TRUE(pictures.RequestTexture("0").isNull());
    EXPECT_FALSE(pictures.RequestTexture("999").isNull());
}

}
}
