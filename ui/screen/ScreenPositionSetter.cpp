#include "ui/screen/ScreenPositionSetter.h"

#include "engine/data/EnumNames.h"

#include <QQuickItem>

namespace Quillmere {

void ScreenPositionSetter::Construct(ScreenPositionsRepository& positions) {
    _positions = &positions;
    _name = enumName(_key);
    frame(0);
}

void ScreenPositionSetter::frame(double) {
    if (const auto* item = qobject_cast<QQuickItem*>(object()))
        _positions->AddPosition(_name, QVector2D(item->mapToScene(item->boundingRect().center())));
}

void ScreenPositionSetter::tornDown() {
    if (_isTemporary) _positions->RemovePosition(_name);
}

}
