#include "ui/web/WebView.h"

#include "engine/device/Log.h"
#include "engine/device/WebEngine.h"
#include "engine/scene/Stage.h"
#include "ui/texts/Localizer.h"
#include "ui/web/WebLinks.h"

namespace Quillmere {

void WebView::Show(const QString& key) { Open({_links.resolve(_localizer.Localize(key)), key + ".title"}); }

WebPage* WebView::Open(const WebPage::Settings& settings) {
    if (_currentWebView) return nullptr;
    if (!WebLinks::isWebPage(settings.address)) {
        Log::warning(QString("A page of the kind \"%1\" is not opened").arg(settings.address.scheme()));
        return nullptr;
    }
    _currentWebView = embed(settings);
    if (!_currentWebView) _links.open(settings.address.toString(QUrl::FullyEncoded));
    return current();
}

void WebView::DestroyCurrentWebView() {
    if (_currentWebView) _currentWebView->close();
}

WebPage* WebView::embed(const WebPage::Settings& settings) {
    if (!canStartWebEngine()) return nullptr;
    try {
        return &create<WebPage>(_container, "WebPageLook.qml", nullptr, WebPage::Settings(settings));
    } catch (const LookError& error) {
        Log::info(QStringLiteral("There is no web view: ") + error.what());
        return nullptr;
    }
}

}
