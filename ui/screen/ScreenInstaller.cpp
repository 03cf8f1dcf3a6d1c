#include "ui/screen/ScreenInstaller.h"

#include "engine/container/Container.h"
#include "ui/screen/OrientationStateCanvasScaleAdjuster.h"
#include "ui/screen/OrientationStateChecker.h"
#include "ui/screen/ScreenCenterPositionSetter.h"
#include "ui/screen/ScreenPositionsRepository.h"

namespace Quillmere {

void installScreen(Container& base) {
    base.value(OrientationStateChecker::Settings());
    base.single<OrientationStateChecker>();
    base.value(OrientationStateCanvasScaleAdjuster::Settings());
    base.single<ScreenPositionsRepository>();
    base.single<ScreenCenterPositionSetter>().eager();
}

}
