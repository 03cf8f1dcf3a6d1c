#pragma once

namespace Quillmere {

class Container;

/// The player's alias and the portraits. Needs no server.
void installAlias(Container& game);

}
