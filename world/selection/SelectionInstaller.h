#pragma once

namespace Quillmere {

class Container;

void installSelection(Container& base);

/// What a town view needs to select its buildings. Its camera is there already,
/// see installTownCamera.
void installTownSelection(Container& view);
/// What the view of the map needs to select its towns.
void installRegionSelection(Container& view);

}
