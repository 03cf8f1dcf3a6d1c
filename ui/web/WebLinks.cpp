#include "ui/web/WebLinks.h"

#include "engine/device/Device.h"
#include "engine/scene/Stage.h"
#include "ui/popups/PopupHandler.h"

#include <QClipboard>
#include <QGuiApplication>

namespace Quillmere {

QString WebLinks::resolve(const QString& address) const {
    if (!address.isEmpty() && !address.startsWith('/')) return address;
    const QString& server = _settings.gameServerUrl;
    return (server.endsWith('/') ? server.chopped(1) : server) + address;
}

void WebLinks::open(const QString& address) const {
    const QString whole = resolve(address);
    if (_container.get<Device>().openLink(whole) || !isWebPage(whole)) return;
    auto& popup = create<PopupViewModel>(_container, "WebAddressPopupLook.qml", nullptr, QUrl(whole));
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
