#pragma once

namespace Quillmere {

class Container;

/// Binds the daily bonus, and what tells of eventful days.
void installRewards(Container& game);

}
