#pragma once

namespace Quillmere {

class Container;

/// The cameras' services that belong to no view.
void installCameras(Container& base);

/// Bind the camera of a view, and the input by mouse and fingers that moves it. The container of a town's view must
/// hold its `TownData`.
void installTownCamera(Container& view);
void installRegionCamera(Container& view);

}
