#pragma once

#include "engine/events/Listener.h"
#include "engine/scene/Ref.h"

namespace Quillmere {

class BackActionService;
class PopupCreationService;
class PopupHandler;
class PopupViewModel;

/// Ends the game. When the player presses the back key with nothing open, it asks first.
class ApplicationService : public Listener {
public:
    ApplicationService(PopupCreationService& popups, PopupHandler& popupHandler, BackActionService& backActions);

    void SetDefaultAction();
    void QuitApplication();

private:
    void createExitGamePopup();

    PopupCreationService& _popups;
    PopupHandler& _popupHandler;
    BackActionService& _backActions;
    Ref<PopupViewModel> _closeGamePopup;
};

}
