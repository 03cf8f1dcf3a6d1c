#pragma once

#include "engine/scene/Scenes.h"

namespace Quillmere {

/// Binds the features that need no server: all that tests and the simulation share with the played game.
void installGame(Container& game);

/// Binds all services that exist while the kingdom is loaded.
class BaseInstaller : public Installer {
    Q_OBJECT
    QML_ELEMENT
public:
    void installBindings(Container& game) override;
};

}
