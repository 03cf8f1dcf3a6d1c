#pragma once

#include "core/modules/ModuleManager.h"
#include "ui/promotion/CrossPromotionData.h"
#include "ui/web/WebPage.h"

namespace Quillmere {

class Clock;
class HttpClient;
class Lifecycle;
class Preferences;
class WebView;
class WhatsUpPlugin;
struct Device;
struct TallowbyConfig;

/// The maker's page of more games. It answers the page's messages, remembers which apps the player was sent to install,
/// and registers each install with the maker once the app is there.
class CrossPromotion2Module : public IModule, public Listener {
    Q_GADGET
public:
    /// The names of the page's messages.
    enum class Action {
        Close,
        GetInstalledApps,
        InstallApp,
        InstallRegistered,
        LaunchApp,
        Log,
        NavigateToURL,
        PageChanged
    };
    Q_ENUM(Action)
    enum class Page { Crosspromo, Games, Mobilenews };
    Q_ENUM(Page)

    Event<> EventOpen, EventClose;
    Event<Page> EventPageChanged;
    /// With the id of the installed game.
    Event<int> EventInstallRegistered;

    CrossPromotion2Module(const TallowbyConfig& config, const Device& device, const Clock& clock, const WebLinks& links,
                          WebView& webView, WhatsUpPlugin& apps, HttpClient& http, Preferences& preferences,
                          Lifecycle& lifecycle, ModuleManager& modules, Routines& routines);
    ~CrossPromotion2Module() override { _modules.UnregisterModule<CrossPromotion2Module>(); }

    /// Whether a promotion service is configured.
    bool isOffered() const;
    /// Sets the data of this installation, if the page is offered.
    void Initialize();
    void SetGameData(int userId, int gameId, int customReward);

    void Open();
    void Close();

    QString pageAddress() const;
    /// Handles a message of the page. Unknown messages and those without a required argument are ignored.
    void receive(const QString& name, const QUrlQuery& arguments);

private:
    void follow(WebPage& page);
    void perform(Action action, const QUrlQuery& arguments);
    void tellInstalledApps(const QString& packages);
    void install(int targetGameId, const QString& packageName, const QString& url);
    void launch(const QString& packageName, const QString& url);

    void checkForNewInstalls();
    Routine registerInstall(CrossPromotionInstallData install);
    void installRegistered(int targetGameId, const QString& packageName);
    QString installHash(int targetGameId) const;
    CrossPromotionInstalls loadInstalls() const;
    void save(const CrossPromotionInstalls& installs);

    const TallowbyConfig& _config;
    const Device& _device;
    const Clock& _clock;
    const WebLinks& _links;
    WebView& _webView;
    WhatsUpPlugin& _apps;
    HttpClient& _http;
    Preferences& _preferences;
    ModuleManager& _modules;
    std::optional<CrossPromotionGameData> _gameData;
    Ref<WebPage> _page;
    /// The packages whose registration is under way.
    QStringList _registering;
    RoutineOwner _routines;
};

/// The menu's entry "More games".
class MoreGamesButton : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool offered MEMBER _offered NOTIFY constructed)
public:
    /// A game without a server has no such module.
    void Construct(CrossPromotion2Module* module);

    Q_INVOKABLE void open() {
        if (_offered) _module->Open();
    }

signals:
    void constructed();

protected:
    INJECT(MoreGamesButton)

private:
    CrossPromotion2Module* _module = nullptr;
    bool _offered = false;
};

}
