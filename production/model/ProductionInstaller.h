#pragma once

namespace Quillmere {

class Container;

/// Binds the rules of production, of currencies and of trade.
void installProduction(Container& game);
/// Lets the producers of a town work while its view is open. The view's container has the town.
void installOpenTown(Container& view);

}
