#pragma once

namespace Quillmere {

class Container;

/// Binds what the interface over towns and the map needs besides the rules.
void installHud(Container& game);

}
