#pragma once

#include <QRect>
#include <QTimer>
#include <QWindow>

namespace Quillmere {

class Preferences;

/// Restores the window's position and size, and stores them when they change.
class WindowPlace : public QObject {
public:
    WindowPlace(QWindow& window, Preferences& preferences);

    void show();

protected:
    bool eventFilter(QObject* window, QEvent* event) override;

private:
    void restore();
    void remember();
    void adoptChanges();

    QWindow& _window;
    Preferences& _preferences;
    /// The window's geometry when it is neither maximised nor in full screen.
    QRect _normal;
    /// Where the window was seen last. At the start, this is what the screen has room for.
    QRect _fitting;
    QTimer _untilSettled;
};

}
