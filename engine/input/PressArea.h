#pragma once

#include <QQuickItem>

#include <vector>

namespace Quillmere {

/// Takes the presses of the mouse and of every finger by itself, and keeps them from what lies behind it. Looks use it
/// in place of Qt's MouseArea, which hears only one finger, and of that only every second quick tap.
/// A list around it may take over a press that becomes a drag.
class PressArea : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool pressed READ isPressed NOTIFY pressedChanged)
    Q_PROPERTY(bool hovered MEMBER _hovered NOTIFY hoveredChanged)
    /// Whether it also keeps the mouse wheel from what lies behind it.
    Q_PROPERTY(bool takesWheel MEMBER _takesWheel)
    /// Whether the rest of a double tap counts here although its first press went elsewhere.
    Q_PROPERTY(bool takesDoubleTap MEMBER _takesDoubleTap)
public:
    PressArea();

    bool isPressed() const { return !_presses.empty(); }

signals:
    void pressedChanged();
    void hoveredChanged();
    /// A press went up inside of the area, and was no swipe of a finger.
    void clicked(QPointF position);
    /// A press went up where it had come down. A scroll or a swipe is no tap, so this closes what lies behind a sheet.
    void tapped(QPointF position);

protected:
    void touchEvent(QTouchEvent* event) override;
    void touchUngrabEvent() override { cancel(); }
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseUngrabEvent() override { cancel(); }
    void mouseDoubleClickEvent(QMouseEvent*) override {} // accepted, for its press has been taken already
    void hoverEnterEvent(QHoverEvent*) override { setHovered(true); }
    void hoverMoveEvent(QHoverEvent*) override {}
    void hoverLeaveEvent(QHoverEvent*) override { setHovered(false); }
    void wheelEvent(QWheelEvent* event) override { event->setAccepted(_takesWheel); }

private:
    struct Press {
        int finger;
        QPointF start; ///< in the window
        bool strayed = false;
    };

    void follow(int finger, const QEventPoint& point);
    void cancel();
    void setHovered(bool hovered);

    std::vector<Press> _presses;
    bool _hovered = false;
    bool _takesWheel = false;
    bool _takesDoubleTap = false;
};

}
