#pragma once

namespace Quillmere {

class Container;

/// Binds the services that record how the game is played. Needs the AttributionTracker of the run.
void installTracking(Container& game);

}
