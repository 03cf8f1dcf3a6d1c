#pragma once

namespace Quillmere {

class Container;

/// What records how the game is played. Needs the AttributionTracker of the run.
void installTracking(Container& game);

}
