#pragma once

#include "engine/scene/Component.h"

#include <QPointer>

class QQuickWindow;

namespace Quillmere {

/// Stands in a 3D view and delays the view's destruction until no frame is being drawn, for the render thread would go
/// on using the view's data (as of Qt 6.4). Parts of a view may be destroyed at any time.
class LastPicture : public Component {
    Q_OBJECT
    QML_ELEMENT
protected:
    INJECT(LastPicture)
    void enabled() override;
    void tornDown() override;

private:
    QPointer<QQuickWindow> _window;
};

}
