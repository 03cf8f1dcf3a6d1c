/*
 * Copies the state of the comparison's Offer into the flags that the look reads, and passes the
 * player's answer back to the comparison.
 */
#include "online/signin/AccountOffer.h"

#include "online/signin/SocialBackendUserDifferenceHandler.h"

namespace Quillmere {

void AccountOffer::Construct(SocialBackendUserDifferenceHandler& comparison) {
    _comparison = &comparison;
    comparison.Offer.observe(this, &AccountOffer::show);
    show();
}

void AccountOffer::accept() { _comparison->Accept(); }

void AccountOffer::decline() { _comparison->Decline(); }

void AccountOffer::show() {
    // Accepted is not None, so the offer stays shown while busy.
    _shown = _comparison->Offer != SocialBackendUserDifferenceHandler::None;
    _busy = _comparison->Offer == SocialBackendUserDifferenceHandler::Accepted;
    emit changed();
}

}
