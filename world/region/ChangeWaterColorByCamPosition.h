#pragma once

#include "engine/scene/Component.h"

#include <QVector3D>

namespace Quillmere {

class RegionViewCameraHandler;

/// Tells the sea of the map whether the camera looks at the islands.
class ChangeWaterColorByCamPosition : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The z position below which the islands lie.
    Q_PROPERTY(float yChangeThreshold MEMBER _yChangeThreshold)
    Q_PROPERTY(bool island MEMBER _island NOTIFY islandChanged)
public:
    void Construct(RegionViewCameraHandler& camera) { _camera = &camera; }

signals:
    void islandChanged();

protected:
    INJECT(ChangeWaterColorByCamPosition)
    void created() override;
    void enabled() override;

private:
    void update(const QVector3D& position);

    RegionViewCameraHandler* _camera = nullptr;
    float _yChangeThreshold = 0;
    bool _island = false;
};

}
