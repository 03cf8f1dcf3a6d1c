/*
 * Copies the account's id and PIN into the QML properties at once and at each later change, while
 * the device number and the server address are set once.
 */
#include "online/accountscreen/UserCredentials.h"

#include "core/configuration/TallowbyConfig.h"
#include "engine/device/Device.h"
#include "online/account/AccountServer.h"
#include "online/account/BackendUser.h"

namespace Quillmere {

void UserCredentials::Construct(BackendUser& user, const Device& device, const AccountServer* server) {
    if (server) _server = server->url;
    _deviceNumber = QString::number(TallowbyConfig::UserID(device.installationId));
    const auto show = [this, &user] {
        _userId = user.UserId;
        _pin = user.CurrentPin.get().value_or(QString());
        emit changed();
    };
    // The callback keeps a reference to user, so user must outlive these observers.
    user.UserId.observe(*this, show);
    user.CurrentPin.observe(*this, show);
    show();
}

}
