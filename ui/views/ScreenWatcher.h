#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class ViewService;

/// Tells a look whether a full-screen view lies over it.
class ScreenWatcher : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool screenOpen MEMBER _screenOpen NOTIFY changed)
public:
    void Construct(ViewService& views) { _views = &views; }

signals:
    void changed();

protected:
    INJECT(ScreenWatcher)
    void lateFrame(double seconds) override;

private:
    ViewService* _views = nullptr;
    bool _screenOpen = false;
};

}
