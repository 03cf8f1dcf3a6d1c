#pragma once

#include "engine/events/Event.h"

#include <QGuiApplication>
#include <QWindow>

namespace Quillmere {

/// Tells when the game goes to the background, comes back and ends. All work is done when a call returns.
class Lifecycle : public QObject {
public:
    /// The game pauses when the device puts it away or its window is minimised.
    void follow(QWindow& window);

    void setPaused(bool paused);
    void setFocused(bool focused);
    void quit();

    bool isPaused() const { return _paused; }
    bool isFocused() const { return _focused; }

    Event<> pausing; ///< listeners finish the work that must be saved
    Event<> paused;  ///< listeners save
    Event<> resumed;
    Event<bool> focusChanged;
    Event<> quitting; ///< before anything is torn down

private:
    bool _paused = false;
    bool _focused = true;
    bool _quitting = false;
};

}
