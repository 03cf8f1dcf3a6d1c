/*
 * Registers the middle of the screen under the name of ScreenPositionKey::Center, at construction
 * and after each change of the screen.
 */
#include "ui/screen/ScreenCenterPositionSetter.h"

#include "engine/data/EnumNames.h"
#include "engine/device/Screen.h"
#include "ui/screen/ScreenPositionKey.h"
#include "ui/screen/ScreenPositionsRepository.h"

namespace Quillmere {

ScreenCenterPositionSetter::ScreenCenterPositionSetter(Screen& screen, ScreenPositionsRepository& positions)
    : _screen(screen), _positions(positions) {
    screen.changed.add(this, &ScreenCenterPositionSetter::update);
    update();
}

void ScreenCenterPositionSetter::update() {
    const QVector2D center(float(_screen.size().width() / 2), float(_screen.size().height() / 2));
    // The same point in pixels also serves as the world position, with a z of 0.
    _positions.AddPosition(enumName(ScreenPositionKey::Center), center, QVector3D(center));
}

}
