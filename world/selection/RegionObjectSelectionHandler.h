#pragma once

#include "engine/events/Listener.h"

namespace Quillmere {

class InputHandler;
class KingdomDataRepository;
class ObjectSelectionService;

/// Turns taps on the kingdom's map into selections.
class RegionObjectSelectionHandler : public Listener {
public:
    RegionObjectSelectionHandler(InputHandler& input, const ObjectSelectionService& selection,
                                 KingdomDataRepository& kingdom)
        : _input(input), _selection(selection), _kingdom(kingdom) {}

    void Initialize();
    void Dispose();

private:
    void onObjectSelected();

    InputHandler& _input;
    const ObjectSelectionService& _selection;
    KingdomDataRepository& _kingdom;
};

}
