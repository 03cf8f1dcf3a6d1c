#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class WonderRepository;

/// Tells a menu whether the wonder is unlocked, and whether to mark it: before the first visit, and while the reward of
/// a season can be claimed.
class WonderNotification : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool loaded MEMBER _loaded NOTIFY changed)
    Q_PROPERTY(bool waiting MEMBER _waiting NOTIFY changed)
public:
    /// A game without a backend has no wonder.
    void Construct(const WonderRepository* wonders) { _wonders = wonders; }

signals:
    void changed();

protected:
    INJECT(WonderNotification)
    void frame(double seconds) override;

private:
    const WonderRepository* _wonders = nullptr;
    bool _loaded = false;
    bool _waiting = false;
};

}
