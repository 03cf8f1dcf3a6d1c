#pragma once

namespace Quillmere {

class Container;

/// Binds the rules of towns, regions and the kingdom.
void installTowns(Container& game);

}
