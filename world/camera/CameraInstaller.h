#pragma once

namespace Quillmere {

class Container;

/// The cameras' services that belong to no view.
void installCameras(Container& base);

/// What a view needs for its camera: finger or mouse, whichever the device has, and the camera that they lead.
/// The town's view has its `TownData` in its container.
void installTownCamera(Container& view);
void installRegionCamera(Container& view);

}
