#pragma once

#include "engine/scene/Scenes.h"

namespace Quillmere {

/// Binds the services that exist while a town is open. The town must already be bound.
class TownViewInstaller : public Installer {
    Q_OBJECT
    QML_ELEMENT
public:
    void installBindings(Container& view) override;
};

}
