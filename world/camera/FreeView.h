#pragma once

#include "engine/scene/Component.h"
#include "world/camera/TownViewCameraHandler.h"

namespace Quillmere {

/// Tells the camera of a town which part of the picture no panel covers while a building is selected, from the upper
/// edge (0) to the lower one (1).
class FreeView : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(float from MEMBER _from NOTIFY changed)
    Q_PROPERTY(float to MEMBER _to NOTIFY changed)
public:
    void Construct(TownViewCameraHandler* camera) {
        if (!camera) return;
        const auto tell = [this, camera] { camera->SetFreeView(_from, _to); };
        connect(this, &FreeView::changed, this, tell);
        tell();
    }

signals:
    void changed();

protected:
    INJECT(FreeView)

private:
    float _from = 0;
    float _to = 1;
};

}
