#include "engine/device/Device.h"
#include "engine/device/Screen.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/CapturedLog.h"
#include "engine/testing/TemporaryFolder.h"

#include <QDesktopServices>
#include <QUrl>
#include <QWindow>

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

struct Browser : QObject {
    Q_OBJECT
public:
    Browser() { QDesktopServices::setUrlHandler("https", this, "open"); }
    ~Browser() override { QDesktopServices::unsetUrlHandler("https"); }

    Q_INVOKABLE void open(const QUrl& url) { opened.append(url.toString()); }

    QStringList opened;
};

struct DeviceTest : testing::Test {
    TemporaryFolder folder;
    Preferences preferences{folder};
    Device device{preferences};
};

TEST_F(DeviceTest, keepsItsInstallationId) {
    EXPECT_THAT(device.installationId.toStdString(), testing::MatchesRegex("[0-9a-f-]{36}"));
    EXPECT_EQ(Device(preferences).installationId, device.installationId);
    EXPECT_EQ(preferences.read("DEVICE_ID"), device.installationId);
}

TEST_F(DeviceTest, opensOnlyWebAndStorePages) {
    Browser browser;
    CapturedLog log;
    EXPECT_TRUE(device.openLink("https://fernhallow.example/help?id=1"));
    for (const char* address : {"file:///etc/passwd", "javascript:alert(1)", "/bin/sh", "translation not found", ""})
        EXPECT_FALSE(device.openLink(address)) << address;
    EXPECT_EQ(browser.opened, QStringList{"https://fernhallow.example/help?id=1"});
    EXPECT_EQ(log.lines.size(), 5u);
}

TEST(ScreenTest, knowsItsSizeAndTellsChangesOnce) {
    Screen screen;
    int changes = 0;
    const auto listening = screen.changed.subscribe([&] { ++changes; });
    screen.set({1080, 1920}, 300);
    screen.set({1080, 1920}, 300);
    EXPECT_EQ(changes, 1);
    EXPECT_FALSE(screen.isLandscape());
    EXPECT_NEAR(screen.diagonal(), 7.34, 0.01);
    screen.set({1920, 1080}, 300);
    EXPECT_EQ(changes, 2);
    EXPECT_TRUE(screen.isLandscape());
    screen.set({960, 720}, 0);
    EXPECT_EQ(screen.diagonal(), 12.5f);
}

TEST(ScreenTest, followsTheWindow) {
    QWindow window;
    window.resize(640, 480);
    Screen screen;
    screen.measure(window);
    EXPECT_EQ(screen.size(), QSize(640, 480));
    EXPECT_GT(screen.diagonal(), 0);
}

}
}

#include "DeviceTest.moc"
