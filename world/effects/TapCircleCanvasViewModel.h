#pragma once

#include "engine/scene/Component.h"

#include <QPointF>

namespace Quillmere {

class InputHandler;

/// Tells its look where the player touches the screen, in units of the look.
class TapCircleCanvasViewModel : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(InputHandler& input) { _input = &input; }

signals:
    void tapped(QPointF place);

protected:
    INJECT(TapCircleCanvasViewModel)
    void started() override;

private:
    void onSinglePointerDown();

    InputHandler* _input = nullptr;
};

}
