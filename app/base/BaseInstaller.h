#pragma once

#include "engine/scene/Scenes.h"

namespace Quillmere {

/// Binds everything that lives while the game proper is loaded.
class BaseInstaller : public Installer {
    Q_OBJECT
    QML_ELEMENT
public:
    void install(Container& game) override;
};

}
