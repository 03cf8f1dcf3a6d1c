#pragma once

namespace Quillmere {

class Container;

/// Binds the services for the towns on the map of the kingdom.
void installTownTokens(Container& game);

}
