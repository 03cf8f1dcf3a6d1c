#include "app/menu/SideMenu.h"

#include "core/blocking/BlockableService.h"
#include "core/blocking/GlobalBlockableID.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/data/EnumNames.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/back/BackActionService.h"
#include "ui/sound/SoundService.h"
#include "ui/views/ViewService.h"
#include "ui/views/ViewStack.h"

namespace Quillmere {

void SideMenu::Construct(MessagingService& messages, BlockableService& blockables, KingdomDataRepository& kingdom,
                         BackActionService& backActions, SoundService& sounds, ViewService& views) {
    _messages = &messages;
    _blockables = &blockables;
    _kingdom = &kingdom.Data();
    _backActions = &backActions;
    _sounds = &sounds;
    _views = &views;
}

void SideMenu::started() { _messages->AddListener(GeneralEvents::CloseMenu, this, &SideMenu::close); }

bool SideMenu::isBlocked() const {
    return _blockables->IsBlockableIDBlocked(enumName(GlobalBlockableID::ToggleSideMenuButton));
}

void SideMenu::toggle() {
    if (!isBlocked()) setOpen(!_menuOpen);
}

void SideMenu::swipe(SwipeDetector::SwipeDirection direction) {
    if (isBlocked() || _blockables->IsBlockableIDBlocked(enumName(GlobalBlockableID::SideMenuSwipe))) return;
    if (direction == SwipeDetector::RIGHT) setOpen(true);
    if (direction == SwipeDetector::LEFT) setOpen(false);
}

void SideMenu::show(ViewKind view) {
    _views->GetStack(ViewStackType::ScreenStack).This(view);
    close();
}

void SideMenu::setOpen(bool open) {
    if (_menuOpen == open) return;
    _menuOpen = open;
    emit openChanged();
    _messages->Broadcast(GeneralEvents::MenuDisplay, open);
    _kingdom->SideMenuOpen = open;
    _sounds->PlayInstancedSound(_sound);
    if (open)
        _backActions->AddBackAction(this, &SideMenu::close);
    else if (_backActions->HasBackActionRegisted({this, &SideMenu::close}))
        _backActions->RemoveBackAction(this, &SideMenu::close);
}

}
