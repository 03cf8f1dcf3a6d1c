#pragma once

#include "engine/scene/Component.h"

#include <QQuickItem>

namespace Quillmere {

/// Makes the 3D view of a world, and decides when it is destroyed. Qt keeps the buffers of destroyed models for as long
/// as it has a view, which costs memory and can draw a later model with the shape of an earlier one (as of Qt 6.4). It
/// frees them either at the end of a picture that the models' own view draws, or with the last view. So a world that
/// goes before another, such as the wonder, leaves its view for two more pictures.
class ViewKeeper : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* view READ view CONSTANT)
public:
    QQuickItem* view() const { return _view; }

protected:
    INJECT(ViewKeeper)
    void classBegin() override;
    void enabled() override;
    void tornDown() override;

private:
    QPointer<QQuickItem> _view;
    QPointer<QQuickWindow> _window;
    static inline int _shownViews = 0;
};

}
