#pragma once

#include "engine/events/Listener.h"

namespace Quillmere {

class BackActionService;
class BuildingViewModelHandler;
class InputHandler;
class MessagingService;
class ObjectSelectionService;
class ProductionChainPathService;
class TownData;

/// Turns taps in a town into selections. A tap on nothing and the back key select the town hall, once it is unlocked.
class TownObjectSelectionHandler : public Listener {
public:
    TownObjectSelectionHandler(InputHandler& input, ObjectSelectionService& selection, TownData& town,
                               MessagingService& messages, ProductionChainPathService& paths,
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
    const MessagingService& _messages;
    const ProductionChainPathService& _paths;
    const BuildingViewModelHandler& _buildings;
    BackActionService& _backActions;
};

}
