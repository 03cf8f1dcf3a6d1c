/*
 * Keeps the menu's mark in step with the kingdom's AccountViewOpened flag: waiting is its
 * opposite, set at construction and again when the flag changes.
 */
#include "online/accountscreen/AccountNotification.h"

#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

void AccountNotification::Construct(KingdomDataRepository& kingdom) {
    AccountData& account = kingdom.Data().UserData.Account;
    const auto show = [this, &account] {
        _waiting = !account.AccountViewOpened;
        emit waitingChanged();
    };
    account.AccountViewOpened.observe(*this, show);
    show();
}

}
