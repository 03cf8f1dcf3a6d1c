#pragma once

namespace Quillmere {

class Container;

/// What the towns on the map of the kingdom need.
void installTownTokens(Container& game);

}
