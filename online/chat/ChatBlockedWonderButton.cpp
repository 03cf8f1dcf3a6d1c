#include "online/chat/ChatBlockedWonderButton.h"

#include "online/alias/PlayerAliasViewModel.h"
#include "ui/popups/AdvisorPopupViewModel.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"
#include "ui/views/NavigationService.h"

namespace Quillmere {

PopupViewModel& PopupCreationService::CreateChooseAliasPopupChat() {
    return make("AdvisorPopupLook.qml",
                AdvisorPopupViewModel::ConstructionData{AdvisorPopupViewModel::ConstructionOption::ChooseAliasChat});
}

void ChatBlockedWonderButton::Construct(PlayerAliasViewModel& alias, NavigationService& navigation,
                                        PopupCreationService& popups, PopupHandler& popupHandler) {
    _alias = &alias;
    _navigation = &navigation;
    _popups = &popups;
    _popupHandler = &popupHandler;
}

void ChatBlockedWonderButton::started() {
    const auto follow = [this](AliasType type) {
        _blocks = type == AliasType::None;
        emit blocksChanged();
    };
    _alias->OnAliasTypeChanged.add(*this, follow);
    follow(_alias->AliasType());
}

void ChatBlockedWonderButton::click() {
    _navigation->OpenAccount();
    _popupHandler->RequestDisplayPopup(_popups->CreateChooseAliasPopupChat());
}

}
