#pragma once

#include "engine/events/Listener.h"

namespace Quillmere {

class BackActionService;
class BuildingViewModelHandler;
class InputHandler;
class ISelectableObject;
class MessagingService;
class ObjectSelectionService;
class ProductionChainPathService;
class TownData;

/// Turns taps in a town into selections. Without one, the town hall is
/// selected, once there is one. The back key leads there too.
class TownObjectSelectionHandler : public Listener {
public:
    TownObjectSelectionHandler(InputHandler& input, ObjectSelectionService& selection, TownData& town,
                               MessagingService& messenger, ProductionChainPathService& paths,
                               BuildingViewModelHandler& buildings, BackActionService& backActions);

    void Initialize();

private:
    void onObjectSelected();
    void selectDefault();
    void onSelectionChanged();
    void goBack();
    void offerWayBack();

    InputHandler& _input;
    const ObjectSelectionService& _selection;
    TownData& _town;
    const MessagingService& _messenger;
    const ProductionChainPathService& _paths;
    const BuildingViewModelHandler& _buildings;
    BackActionService& _backActions;
};

}
