#pragma once

#include "engine/scene/Component.h"

#include <QPointer>

class QQuickWindow;

namespace Quillmere {

/// Stands in a view of a 3D world, and lets it go only when no picture is being drawn. The thread that draws would go
/// on reading and writing what belonged to the view (as of Qt 6.4). Parts of a view may go at any time.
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
