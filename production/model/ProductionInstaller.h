#pragma once

namespace Quillmere {

class Container;

/// Binds the rules of production, of currencies and of trade.
void installProduction(Container& game);

}
