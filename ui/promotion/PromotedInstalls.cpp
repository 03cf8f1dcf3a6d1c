#include "ui/promotion/PromotedInstalls.h"

#include "core/configuration/TallowbyConfig.h"
#include "engine/data/GeneralForm.h"
#include "engine/network/HttpClient.h"
#include "engine/platform/WhatsUpPlugin.h"
#include "engine/storage/Preferences.h"
#include "ui/web/WebLinks.h"

#include <QCryptographicHash>

namespace Quillmere {

namespace {

/// The limit on stored installs, so that a page cannot fill the preferences.
constexpr std::size_t mostInstalls = 100;

}

PromotedInstalls::PromotedInstalls(const TallowbyConfig& config, const WebLinks& links, const WhatsUpPlugin& apps,
                                   HttpClient& http, Preferences& preferences, Routines& routines)
    : _config(config), _links(links), _apps(apps), _http(http), _preferences(preferences), _routines(routines) {}

void PromotedInstalls::remember(const CrossPromotionGameData& player, int targetGameId, const QString& packageName) {
    const CrossPromotionInstallData record{targetGameId, packageName, hashOf(player, targetGameId)};
    CrossPromotionInstalls installs = load();
    if (std::ranges::count(installs.records, record) == 0) installs.records.push_back(record);
    if (installs.records.size() > mostInstalls) installs.records.erase(installs.records.begin());
    save(installs);
}

void PromotedInstalls::forget(int targetGameId, const QString& packageName) {
    CrossPromotionInstalls installs = load();
    std::erase_if(installs.records, [&](const CrossPromotionInstallData& install) {
        return install.GameId == targetGameId && install.PackageName == packageName;
    });
    save(installs);
}

void PromotedInstalls::registerInstalled(const CrossPromotionGameData& player) {
    for (const CrossPromotionInstallData& install : load().records)
        if (_apps.IsAppInstalled(install.PackageName) && install.Hash == hashOf(player, install.GameId) &&
            !_registering.contains(install.PackageName))
            _routines.start(registerInstall(player, install));
}

Routine PromotedInstalls::registerInstall(CrossPromotionGameData player, CrossPromotionInstallData install) {
    HttpClient::Request request{.url = _links.resolve(_config.promotionUrl) + "crosspromo", .method = "POST"};
    request.body = QString("mode=registerinstall&userId=%1&gameId=%2&targetId=%3&lang=%4&hash=%5")
                       .arg(player.UserId)
                       .arg(player.GameId)
                       .arg(install.GameId)
                       .arg(player.Lang, install.Hash)
                       .toUtf8();
    request.headers.emplace_back("Content-Type", "application/x-www-form-urlencoded");
    request.largestAnswer = 1024;

    _registering.append(install.PackageName);
    const Task<HttpClient::Answer> asked = _http.ask(request);
    const HttpClient::Answer answer = co_await asked;
    _registering.removeOne(install.PackageName);
    if (answer.ok() && (answer.body == R"({"status":"OK"})" || answer.body == R"({"status":"ALREADY_INSTALLED"})"))
        OnRegistered(install.GameId, install.PackageName);
}

QString PromotedInstalls::hashOf(const CrossPromotionGameData& player, int targetGameId) const {
    const QString text = QString::number(player.UserId) + QString::number(player.GameId) +
                         QString::number(targetGameId) + _config.promotionSigningText;
    return QCryptographicHash::hash(text.toLatin1(), QCryptographicHash::Sha1).toHex();
}

CrossPromotionInstalls PromotedInstalls::load() const {
    const QByteArray stored = _preferences.read(CrossPromotionInstalls::PreferenceKey, "{}").toUtf8();
    CrossPromotionInstalls installs;
    guarded([&] { installs = fromJson<CrossPromotionInstalls>(stored); });
    return installs;
}

void PromotedInstalls::save(const CrossPromotionInstalls& installs) {
    _preferences.write(CrossPromotionInstalls::PreferenceKey, QString::fromUtf8(toJson(installs)));
    _preferences.save();
}

}
