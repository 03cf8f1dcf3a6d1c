#pragma once

#include "core/templates/Kinds.h"
#include "engine/events/Listener.h"

namespace Quillmere {

class TutorialViewModel;

/// Something that a step of the tutorial does as long as it lasts, such as blocking controls. Content gives parts to
/// steps by the names of their classes. What happens once, such as a present, is an action of a script.
class TutorialPart : public Listener {
public:
    virtual ~TutorialPart() = default;

    /// Called when the view of the step is complete and not yet on screen.
    virtual void begin(TutorialViewModel& step) = 0;
    /// Called when the view of the step is about to be destroyed.
    virtual void end() {}

    /// Describes the settings that content gives to this kind of part.
    void describe(Members&) {}
};

using TutorialPartKinds = Kinds<TutorialPart>;

}
