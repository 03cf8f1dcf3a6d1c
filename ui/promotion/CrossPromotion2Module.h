#pragma once

#include "core/modules/ModuleManager.h"
#include "ui/promotion/CrossPromotionData.h"
#include "ui/web/WebPage.h"

namespace Quillmere {

class Clock;
class Lifecycle;
class PromotedInstalls;
class WebView;
class WhatsUpPlugin;
struct Device;
struct TallowbyConfig;

/// Shows the maker's page with other games, and answers its messages.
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
                          WebView& webView, WhatsUpPlugin& apps, PromotedInstalls& installs, Lifecycle& lifecycle,
                          ModuleManager& modules);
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
    void installRegistered(int targetGameId, const QString& packageName);

    const TallowbyConfig& _config;
    const Device& _device;
    const Clock& _clock;
    const WebLinks& _links;
    WebView& _webView;
    WhatsUpPlugin& _apps;
    PromotedInstalls& _installs;
    ModuleManager& _modules;
    std::optional<CrossPromotionGameData> _gameData;
    Ref<WebPage> _page;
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
