/*
 * Mirrors what an OrientationStateChecker knows as two QML properties, which share one change
 * signal.
 */
#pragma once

#include "engine/scene/Component.h"
#include "ui/screen/OrientationStateChecker.h"

namespace Quillmere {

/// Tells looks the orientation and kind of the screen: `anchors.bottom: screen.landscape ? ... : ...`.
class OrientationState : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool landscape MEMBER _landscape NOTIFY changed)
    Q_PROPERTY(bool tablet MEMBER _tablet NOTIFY changed)
public:
    void Construct(OrientationStateChecker& checker);

signals:
    void changed();

protected:
    INJECT(OrientationState)

private:
    void update();

    // Null until Construct runs; update reads it without a check, so Construct sets it before
    // subscribing.
    const OrientationStateChecker* _checker = nullptr;
    bool _landscape = true;
    bool _tablet = false;
};

}
