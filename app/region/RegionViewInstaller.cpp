#include "app/region/RegionViewInstaller.h"

#include "world/camera/CameraInstaller.h"
#include "world/selection/SelectionInstaller.h"

namespace Quillmere {

void RegionViewInstaller::installBindings(Container& view) {
    installRegionCamera(view);
    installRegionSelection(view);
}

}
