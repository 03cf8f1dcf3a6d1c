/*
 * Changes the open state of the panel and passes it on, first as a signal and then as a message.
 */
#include "rewards/inventory/PowerUpRollout.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"

namespace Quillmere {

void PowerUpRollout::setOpen(bool open) {
    // The exchange stores the new state and returns the old one, so folding in a closed panel
    // tells nobody.
    if (std::exchange(_open, open) == open) return;
    emit openChanged();
    tell();
}

void PowerUpRollout::tell() const { _messages->Broadcast(GeneralEvents::PowerUpRolloutOpen, _open); }

}
