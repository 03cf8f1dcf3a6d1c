#pragma once

#include "engine/scene/Scenes.h"

namespace Quillmere {

/// Binds the services that exist while the map of the kingdom is open.
class RegionViewInstaller : public Installer {
    Q_OBJECT
    QML_ELEMENT
public:
    void installBindings(Container& view) override;
};

}
