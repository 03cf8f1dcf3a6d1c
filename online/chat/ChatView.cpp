/*
 * Lets the player send a picked message and then blocks the pickers for five seconds. A successful
 * send() sets the end of the pause; open() checks it, and showPause(), run in each frame, turns it
 * into the properties for the view. Construct() must come before started() and before sending,
 * which both use its pointers.
 */
#include "online/chat/ChatView.h"

#include "core/time/TimeSyncService.h"
#include "online/alias/PlayerAliasViewModel.h"
#include "online/chat/WonderChatService.h"

namespace Quillmere {

void ChatView::Construct(PlayerAliasViewModel& alias, WonderChatService& chat) {
    _alias = &alias;
    _chat = &chat;
}

void ChatView::started() {
    _alias->PropertyChanged.add(*this, [this](ObservableObject&, const QString&) { showAlias(); });
    showAlias();
}

void ChatView::open(Picker picker) {
    if (TimeSyncService::Instance().Now() < _spamPreventionEnd) return emit refused();
    show(picker);
}

void ChatView::send(const QString& kind, const QString& message) {
    close();
    Log::info("User sent " + kind + " " + message);
    try {
        _chat->Send(message);
    } catch (const std::logic_error& notConnected) {
        Log::error(notConnected.what());
        return emit sendFailed();
    }
    // Reached only after Send() returned, so a failed send starts no pause and the player can try
    // again at once.
    _spamPreventionEnd = TimeSyncService::Instance().Now().addSeconds(spamPreventionTimeInSeconds);
    showPause();
}

void ChatView::show(Picker picker) {
    if (std::exchange(_picker, picker) != picker) emit pickerChanged();
}

void ChatView::showPause() {
    const bool paused = TimeSyncService::Instance().Now() < _spamPreventionEnd;
    // The cast drops fractions: 4.7 seconds left show 4, and the last 0.6 show 0 while still
    // paused. After the pause the old number stays.
    const int countdown =
        paused ? int(totalSeconds(_spamPreventionEnd - TimeSyncService::Instance().Now())) : _countdown;
    if (paused == _paused && countdown == _countdown) return;
    _paused = paused;
    _countdown = countdown;
    emit pauseChanged();
}

void ChatView::showAlias() {
    if (_alias->AliasType() == AliasType::None) return;
    _playerName = _alias->PlayerName();
    _imageKey = _alias->Image();
    emit aliasChanged();
}

}
