#pragma once

#include "engine/scene/Component.h"

#include <QVariantMap>

namespace Quillmere {

class BossTownDataRepository;
class RegionTemplateRepository;
class RegionViewCameraHandler;

/// Keeps the camera of the map out of regions whose boss town is not beaten
/// yet.
class RegionCameraRestrainer : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The z position of each region's lower border, by the region's name.
    Q_PROPERTY(QVariantMap regionToMinCameraZ MEMBER _regionToMinCameraZ)
public:
    void Construct(RegionViewCameraHandler& camera, BossTownDataRepository& bossTowns,
                   RegionTemplateRepository& regions);

protected:
    INJECT(RegionCameraRestrainer)
    void started() override;

private:
    void check();
    bool isReachable(const QString& region) const;

    RegionViewCameraHandler* _camera = nullptr;
    BossTownDataRepository* _bossTowns = nullptr;
    const RegionTemplateRepository* _regions = nullptr;
    QVariantMap _regionToMinCameraZ;
};

}
