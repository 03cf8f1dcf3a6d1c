#pragma once

namespace Quillmere {

class Container;

void installSelection(Container& base);

/// Binds the selection of buildings in a town's view. installTownCamera must have been called before.
void installTownSelection(Container& view);
/// Binds the selection of towns in the view of the map.
void installRegionSelection(Container& view);

}
