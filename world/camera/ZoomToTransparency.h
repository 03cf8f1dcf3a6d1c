#pragma once

#include "engine/scene/Component.h"

#include <QPointF>

namespace Quillmere {

class ViewCameraHandler;

/// Lets a piece of the interface fade as the camera draws back: `opacity: fade.opacity`.
class ZoomToTransparency : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// Two keys of the curve, each a zoom (0 is the nearest, 1 the farthest) and its opacity.
    Q_PROPERTY(QPointF near MEMBER _near)
    Q_PROPERTY(QPointF far MEMBER _far)
    Q_PROPERTY(double opacity MEMBER _opacity NOTIFY opacityChanged)
public:
    /// A view without a camera never fades.
    void Construct(ViewCameraHandler* camera);

signals:
    void opacityChanged();

protected:
    INJECT(ZoomToTransparency)

private:
    void fade(float zoom);

    QPointF _near{0, 1}, _far{1, 0};
    double _opacity = 1;
};

}
