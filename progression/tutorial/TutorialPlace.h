#pragma once

#include "engine/scene/Component.h"
#include "progression/tutorial/TutorialFactory.h"

namespace Quillmere {

/// The steps of the tutorial are shown in the item that this stands on.
class TutorialPlace : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(TutorialFactory& views) { views.setPlace(*object()); }

protected:
    INJECT(TutorialPlace)
};

}
