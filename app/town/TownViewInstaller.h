#pragma once

#include "engine/scene/Scenes.h"

namespace Quillmere {

/// Binds what lives while a town is open. Its container has the town already.
class TownViewInstaller : public Installer {
    Q_OBJECT
    QML_ELEMENT
public:
    void install(Container& view) override;
};

}
