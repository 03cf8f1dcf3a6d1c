#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

/// An animation that plays once over the whole interface and then removes itself.
class OneTimeUIAnimation : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double timeTillDestruct MEMBER _timeTillDestruct)
public:
    Event<> OnFinished;

protected:
    INJECT(OneTimeUIAnimation)
    void started() override { start(play()); }

private:
    Routine play();

    double _timeTillDestruct = 2;
};

}
