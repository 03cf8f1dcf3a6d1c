#pragma once

namespace Quillmere {

class Container;

void installProduction(Container& game);

/// Binds the production of the town that is bound in this container.
void installOpenTown(Container& view);

}
