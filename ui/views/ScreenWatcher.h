#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class ViewService;
class WebView;

/// Tells a look whether a full-screen view or a web page lies over it.
class ScreenWatcher : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool screenOpen MEMBER _screenOpen NOTIFY changed)
public:
    /// A game without a server has no web view.
    void Construct(const ViewService& views, const WebView* pages) {
        _views = &views;
        _pages = pages;
    }

signals:
    void changed();

protected:
    INJECT(ScreenWatcher)
    void lateFrame(double seconds) override;

private:
    const ViewService* _views = nullptr;
    const WebView* _pages = nullptr;
    bool _screenOpen = false;
};

}
