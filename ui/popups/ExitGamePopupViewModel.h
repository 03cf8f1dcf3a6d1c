#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class ApplicationService;
class BackActionService;

/// The popup that asks whether to end the game. Another press of the back key means yes, once the player can read it.
class ExitGamePopupViewModel : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(ApplicationService& application, BackActionService& backActions) {
        _application = &application;
        _backActions = &backActions;
    }

    Q_INVOKABLE void submit();

protected:
    INJECT(ExitGamePopupViewModel)
    void started() override;
    void back() override {
        if (hasAppeared() && !isClosing()) submit();
    }
    void tornDown() override;

private:
    ApplicationService* _application = nullptr;
    BackActionService* _backActions = nullptr;
};

}
