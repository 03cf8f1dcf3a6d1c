#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class Scenes;

/// Shows the title for a moment, then loads the scene that starts the game.
class Splashscreen : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double loadInitDelay MEMBER _loadInitDelay)
public:
    void Construct(Scenes& scenes) { _scenes = &scenes; }

protected:
    INJECT(Splashscreen)
    void started() override;

private:
    Routine loadInit();

    Scenes* _scenes = nullptr;
    double _loadInitDelay = 0.2;
};

}
