#include "ui/promotion/CrossPromotion2Module.h"

#include "core/configuration/TallowbyConfig.h"
#include "engine/data/EnumNames.h"
#include "engine/device/Device.h"
#include "engine/device/Log.h"
#include "engine/platform/WhatsUpPlugin.h"
#include "engine/time/Clock.h"
#include "engine/time/DateTime.h"
#include "engine/window/Lifecycle.h"
#include "ui/promotion/PromotedInstalls.h"
#include "ui/web/WebLinks.h"
#include "ui/web/WebView.h"

namespace Quillmere {

namespace {

constexpr qsizetype longestPackageName = 255;

struct BadMessage : std::runtime_error {
    explicit BadMessage(const QString& what) : std::runtime_error(what.toStdString()) {}
};

/// The value of this name. Numbers are not accepted.
template<class E>
E namedInMessage(const QString& name) {
    for (const E value : enumValues<E>())
        if (enumName(value) == name) return value;
    throw BadMessage("an unknown name");
}

QString textIn(const QUrlQuery& arguments, const QString& name) {
    if (!arguments.hasQueryItem(name)) throw BadMessage("no " + name);
    return arguments.queryItemValue(name, QUrl::FullyDecoded);
}

int numberIn(const QUrlQuery& arguments, const QString& name) {
    bool isNumber = false;
    const int number = textIn(arguments, name).toInt(&isNumber);
    if (!isNumber) throw BadMessage("no number as " + name);
    return number;
}

}

CrossPromotion2Module::CrossPromotion2Module(const TallowbyConfig& config, const Device& device, const Clock& clock,
                                             const WebLinks& links, WebView& webView, WhatsUpPlugin& apps,
                                             PromotedInstalls& installs, Lifecycle& lifecycle, ModuleManager& modules)
    : _config(config),
      _device(device),
      _clock(clock),
      _links(links),
      _webView(webView),
      _apps(apps),
      _installs(installs),
      _modules(modules) {
    modules.RegisterModule(*this);
    installs.OnRegistered.add(this, &CrossPromotion2Module::installRegistered);
    lifecycle.resumed.add(*this, [this] {
        if (_gameData) Log::info("CrossPromotion2Module.OnApplicationPause: resumed");
        checkForNewInstalls();
    });
}

bool CrossPromotion2Module::isOffered() const { return !_config.promotionUrl.isEmpty(); }

void CrossPromotion2Module::Initialize() {
    if (isOffered()) SetGameData(TallowbyConfig::UserID(_device.installationId), _config.gameId, 0);
}

void CrossPromotion2Module::SetGameData(int userId, int gameId, int customReward) {
    _gameData = {.GameId = gameId,
                 .UserId = userId,
                 .CustomReward = customReward,
                 .Lang = TallowbyLanguageHelper::GetLanguageCode(_device.language.language()).toLower(),
                 .OS = OsAndStoreHelper::OS(),
                 .Store = OsAndStoreHelper::AppStore(_device.name).Name};
    checkForNewInstalls();
}

void CrossPromotion2Module::Open() {
    _webView.DestroyCurrentWebView();
    _page = _webView.Open({.address = pageAddress(), .bridged = true});
    if (_page) follow(*_page);
    EventOpen();
    checkForNewInstalls();
}

void CrossPromotion2Module::Close() {
    checkForNewInstalls();
    if (WebPage* page = std::exchange(_page, {}).get()) {
        page->OnClosed.remove(this, &CrossPromotion2Module::Close);
        page->close();
    }
    EventClose();
}

QString CrossPromotion2Module::pageAddress() const {
    const TimeSpan ticks = DateTime(_clock.utc()) - DateTime();
    return _links.resolve(_config.promotionUrl) +
           "promo/index.html?crossPromoData=" + QUrl::toPercentEncoding(_gameData.value().toJsonText()) +
           "&no-cache=" + QString::number(ticks.count());
}

void CrossPromotion2Module::follow(WebPage& page) {
    page.OnMessage.add(this, &CrossPromotion2Module::receive);
    page.OnClosed.add(this, &CrossPromotion2Module::Close);
    page.OnLoadBegin.add(*this, [](const QUrl& url) {
        Log::info("CrossPromotion2Module.OnLoadBegin loadingUrl:" + url.toString(QUrl::RemoveQuery));
    });
    page.OnLoadComplete.add(*this, [](const QString& error) {
        Log::info(QString("CrossPromotion2Module.OnLoadComplete success:%1 error:%2")
                      .arg(QString(error.isEmpty() ? "True" : "False"), error));
    });
    page.OnScriptFinished.add(*this, [](const QString& result) {
        Log::info("CrossPromotion2Module.OnEvalJavaScriptFinished result: " + result);
    });
}

void CrossPromotion2Module::receive(const QString& name, const QUrlQuery& arguments) {
    if (name == u"undefined") return;
    try {
        const Action action = namedInMessage<Action>(name);
        Log::info("OnReceivedMessage " + name);
        perform(action, arguments);
    } catch (const BadMessage& fault) {
        Log::info(QStringLiteral("The promotion page sent a message with ") + fault.what());
    }
}

void CrossPromotion2Module::perform(Action action, const QUrlQuery& arguments) {
    const auto text = [&](const char* name) { return textIn(arguments, name); };
    switch (action) {
    case Action::Close:
        return Close();
    case Action::GetInstalledApps:
        return tellInstalledApps(text("data"));
    case Action::InstallApp:
        return install(numberIn(arguments, "targetGameId"), text("packageName"), text("url"));
    case Action::InstallRegistered:
        return installRegistered(numberIn(arguments, "targetGameId"), text("packageName"));
    case Action::LaunchApp:
        return launch(text("packageName"), text("url"));
    case Action::Log:
        return Log::info("CrossPromotionAction.Log : " + text("message").simplified());
    case Action::NavigateToURL:
        return _links.open(text("url"));
    case Action::PageChanged:
        return EventPageChanged(namedInMessage<Page>(text("page")));
    }
}

void CrossPromotion2Module::tellInstalledApps(const QString& packages) {
    QStringList installed = packages.split(',', Qt::SkipEmptyParts);
    installed.removeIf([this](const QString& package) { return !_apps.IsAppInstalled(package); });
    if (_page) _page->call("setInstalledApps", installed.join(','));
}

void CrossPromotion2Module::install(int targetGameId, const QString& packageName, const QString& url) {
    if (packageName.size() > longestPackageName) throw BadMessage("too long a packageName");
    _installs.remember(_gameData.value(), targetGameId, packageName);
    _links.open(url);
}

void CrossPromotion2Module::launch(const QString& packageName, const QString& url) {
    if (_apps.IsAppInstalled(packageName))
        _apps.LaunchApp(packageName);
    else
        _links.open(url);
}

void CrossPromotion2Module::checkForNewInstalls() {
    if (_gameData) _installs.registerInstalled(*_gameData);
}

void CrossPromotion2Module::installRegistered(int targetGameId, const QString& packageName) {
    _installs.forget(targetGameId, packageName);
    if (_page) _page->call("onInstallRegistered", QString::number(targetGameId));
    EventInstallRegistered(targetGameId);
}

void MoreGamesButton::Construct(CrossPromotion2Module* module) {
    _module = module;
    _offered = module && module->isOffered();
    emit constructed();
}

}
