#include "ui/web/WebLinks.h"

#include "engine/device/Device.h"
#include "engine/platform/DesktopBrowser.h"
#include "engine/scene/Stage.h"
#include "ui/popups/PopupHandler.h"

#include <QClipboard>
#include <QGuiApplication>

namespace Quillmere {

WebLinks::WebLinks(const Settings& settings, Container& container) : _settings(settings), _container(container) {
    if (auto* browser = container.find<DesktopBrowser>()) browser->OnFailed.add(this, &WebLinks::showAddress);
}

QString WebLinks::resolve(const QString& address) const {
    if (!address.isEmpty() && !address.startsWith('/')) return address;
    const QString& server = _settings.gameServerUrl;
    return (server.endsWith('/') ? server.chopped(1) : server) + address;
}

void WebLinks::open(const QString& address) const {
    const QString whole = resolve(address);
    if (!_container.get<Device>().openLink(whole)) showAddress(whole);
}

void WebLinks::showAddress(const QUrl& url) const {
    if (!isWebPage(url)) return;
    auto& popup = create<PopupViewModel>(_container, "WebAddressPopupLook.qml", nullptr, QUrl(url));
    _container.get<PopupHandler>().RequestDisplayPopup(popup);
}

bool WebLinks::isWebPage(const QUrl& url) {
    return url.isValid() && !url.host().isEmpty() && (url.scheme() == u"http" || url.scheme() == u"https");
}

void WebAddressPopup::Construct(const QUrl& address) {
    _address = address.toString(QUrl::FullyEncoded);
    emit constructed();
}

void WebAddressPopup::copy() {
    QGuiApplication::clipboard()->setText(_address);
    close();
}

}
