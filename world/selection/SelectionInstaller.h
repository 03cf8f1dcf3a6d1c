#pragma once

namespace Quillmere {

class Container;

void installSelection(Container& base);

/// What a town view needs to select its buildings. Its camera is there already,
/// see installTownCamera.
void installTownSelection(Container& view);
/// The same for the tokens of the kingdom's map.
void installRegionSelection(Container& view);

}
