#pragma once

#include "app/testing/TestTownView.h"
#include "core/configuration/TallowbyConfig.h"
#include "engine/network/HttpClient.h"
#include "engine/testing/CapturedLog.h"
#include "server/GameServer.h"
#include "ui/news/NewsInstaller.h"
#include "ui/promotion/PromotionInstaller.h"
#include "ui/web/WebInstaller.h"

#include <QDesktopServices>

namespace Quillmere {

/// Replaces the system's browser, and records the paths of opened addresses.
class TestBrowser : public QObject {
    Q_OBJECT
public:
    TestBrowser() { QDesktopServices::setUrlHandler("http", this, "open"); }
    ~TestBrowser() override { QDesktopServices::unsetUrlHandler("http"); }

    Q_INVOKABLE void open(const QUrl& url) { paths.push_back(url.path().toStdString()); }

    std::vector<std::string> paths;
};

/// A game with news, pages and promotion, and the developer's server that they come from.
struct TestWebGame : TestTownView {
    TestWebGame() {
        services.single<HttpClient>();
        installWeb(services, address());
        installNews(services);
        installPromotion(services);
    }

    QString address() const { return QStringLiteral("http://127.0.0.1:%1").arg(server.port()); }

    /// The open popup of this type, or null.
    template<class Popup>
    Popup* popup() {
        return findBelow<Popup>(&stage.root());
    }

    CapturedLog log;
    TestBrowser browser;
    GameServer server{{.folder = folder.path("server"), .isForDevelopers = true}};
    TallowbyConfig& maker = get<TallowbyConfig>();
};

}
