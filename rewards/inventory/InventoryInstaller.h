#pragma once

namespace Quillmere {

class Container;

/// Binds the power-ups and what they do.
void installInventory(Container& game);

}
