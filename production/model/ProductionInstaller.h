#pragma once

namespace Quillmere {

class Container;

void installProduction(Container& game);

/// Lets the town that is bound in this container produce.
void installOpenTown(Container& view);

}
