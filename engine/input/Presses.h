#pragma once

#include <QSet>

namespace Quillmere {

/// Buttons or keys: which are held, and which went down or up since the last frame.
class Presses {
public:
    bool wentDown(int button) const { return _down.contains(button); }
    bool isHeld(int button) const { return _held.contains(button); }
    bool wentUp(int button) const { return _up.contains(button); }
    bool any() const { return !_down.isEmpty() || !_held.isEmpty() || !_up.isEmpty(); }

    void press(int button) {
        if (_held.contains(button)) return;
        _held.insert(button);
        _down.insert(button);
    }
    void release(int button) {
        if (_held.remove(button)) _up.insert(button);
    }
    void releaseAll() {
        _up += _held;
        _held.clear();
    }
    void beginFrame() {
        _down.clear();
        _up.clear();
    }

private:
    QSet<int> _down, _held, _up;
};

}
