#include "world/effects/TapCircleCanvasViewModel.h"

#include "world/input/InputHandler.h"

#include <QQuickItem>

namespace Quillmere {

void TapCircleCanvasViewModel::started() {
    _input->SelectionPointerDownPosition.observe(this, &TapCircleCanvasViewModel::onSinglePointerDown);
}

void TapCircleCanvasViewModel::onSinglePointerDown() {
    emit tapped(
        qobject_cast<QQuickItem*>(object())->mapFromScene(_input->SelectionPointerDownPosition.get().toPointF()));
}

}
