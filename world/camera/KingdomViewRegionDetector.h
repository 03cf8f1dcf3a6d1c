#pragma once

#include "engine/scene/Component.h"

#include <QVariantMap>

namespace Quillmere {

class KingdomDataRepository;
class RegionViewCameraHandler;

/// Notices which region of the map the player looks at.
class KingdomViewRegionDetector : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The z position of each region's upper border, by the region's name.
    Q_PROPERTY(QVariantMap regionBorderPositions MEMBER _regionBorderPositions)
public:
    void Construct(KingdomDataRepository& kingdom, RegionViewCameraHandler& camera);

protected:
    INJECT(KingdomViewRegionDetector)
    void started() override;

private:
    void detect(const QVector3D& position);

    KingdomDataRepository* _kingdom = nullptr;
    RegionViewCameraHandler* _camera = nullptr;
    QVariantMap _regionBorderPositions;
};

}
