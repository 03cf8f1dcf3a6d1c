#pragma once

namespace Quillmere {

class Container;

/// Binds the runs of the boss towns.
void installBossTowns(Container& game);

}
