#pragma once

#include "engine/scene/Ref.h"
#include "progression/tutorial/TutorialService.h"

namespace Quillmere {

class Container;

/// Makes the views of steps.
class TutorialFactory {
public:
    struct ConstructionData {
        TutorialService::Tutorial TutorialData;
        TutorialDisplay Display;
    };

    explicit TutorialFactory(Container& game) : _game(game) {}

    /// Sets the object in which new views are made.
    void setPlace(QObject& place) { _place = &place; }
    void Create(const ConstructionData& step) const;

private:
    Container& _game;
    Ref<QObject> _place;
};

}
