#pragma once

#include "ui/web/WebPage.h"

namespace Quillmere {

class Localizer;

/// Shows web pages inside the game, one at a time.
class WebView {
public:
    WebView(Container& container, const WebLinks& links, const Localizer& localizer)
        : _container(container), _links(links), _localizer(localizer) {}

    /// Opens the page whose address is the text of this key, such as "urlTerms". The key with ".title" names the page.
    void Show(const QString& key);
    /// Opens a page. Returns null when a page is already open, when the address is no web page, or when the embedded
    /// view cannot run; in the last case the page opens outside the game.
    WebPage* Open(const WebPage::Settings& settings);
    void DestroyCurrentWebView();

    WebPage* current() const { return _currentWebView.get(); }

private:
    WebPage* embed(const WebPage::Settings& settings);

    Container& _container;
    const WebLinks& _links;
    const Localizer& _localizer;
    Ref<WebPage> _currentWebView;
};

/// Lets a look open the game's pages: support, imprint, terms, data policy and those of its makers.
class WebButton : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    /// A game without a server has no web view.
    void Construct(WebView* webView) { _webView = webView; }

    Q_INVOKABLE void show(const QString& key) {
        if (_webView) _webView->Show(key);
    }

protected:
    INJECT(WebButton)

private:
    WebView* _webView = nullptr;
};

}
