#pragma once

#include <QRect>
#include <QTimer>
#include <QWindow>

namespace Quillmere {

class Preferences;

/// Opens the window where and as large as the player left it, and remembers that.
class WindowPlace : public QObject {
public:
    WindowPlace(QWindow& window, Preferences& preferences);

    void show();

protected:
    bool eventFilter(QObject* window, QEvent* event) override;

private:
    void restore();
    void remember();

    QWindow& _window;
    Preferences& _preferences;
    /// Without the states that fill the screen.
    QRect _normal;
    QTimer _untilSettled;
};

}
