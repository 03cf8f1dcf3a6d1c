#pragma once

#include "engine/scene/Scenes.h"

namespace Quillmere {

/// Binds what all scenes of a run share, as far as it needs no server.
void installApplication(Container& application);

/// The game from its splash screen to the next restart, which leaves nothing of it.
class GameRun : public Listener {
public:
    /// `process` holds what outlives restarts.
    explicit GameRun(Container& process);
    ~GameRun();

    Scenes& scenes() { return _scenes; }
    /// The title is gone, a view of the game stands, and none is on its way.
    bool isPlaying() const { return !_title && hasView(); }

private:
    bool hasView() const;
    void leaveTitle();

    Frames& _frames;
    Container _application;
    Container _backend{&_application};
    Scenes _scenes;
    Ref<QObject> _title; ///< lies over all scenes until the game is played
};

}
