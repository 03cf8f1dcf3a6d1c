#pragma once

#include "engine/scene/Scenes.h"

namespace Quillmere {

/// Binds the services that all scenes of a run share and that need no server.
void installApplication(Container& application);

/// The game from its splash screen to the next restart, which destroys it completely.
class GameRun : public Listener {
public:
    /// `process` is the container of services that outlive restarts.
    explicit GameRun(Container& process);
    ~GameRun();

    Scenes& scenes() { return _scenes; }
    /// Whether the title is gone, a view of the game is open, and no other is being loaded.
    bool isPlaying() const { return !_title && hasView(); }

private:
    bool hasView() const;
    void leaveTitle();

    Frames& _frames;
    Container _application;
    Container _backend{&_application};
    Scenes _scenes;
    Ref<QObject> _title; ///< covers all scenes until the game has loaded
};

}
