#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class KingdomDataRepository;
class LoginService;
class PopupCreationService;
class PopupHandler;

/// The two fields of the account screen. They show the current account until the player has confirmed a warning;
/// then they take the id and the PIN of another.
class AccountView : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool unblocked MEMBER _unblocked NOTIFY changed)
    /// Whether a login is being checked. The screen is dimmed meanwhile.
    Q_PROPERTY(bool busy MEMBER _busy NOTIFY changed)
public:
    void Construct(LoginService& login, PopupCreationService& popups, PopupHandler& popupHandler,
                   KingdomDataRepository& kingdom);

    Q_INVOKABLE void buttonClick(const QString& typedId, const QString& typedPin);
    Q_INVOKABLE void block() { show(false, false); }

signals:
    void changed();

protected:
    INJECT(AccountView)
    void enabled() override { block(); }

private:
    Routine attemptLogin(QString userId, QString pin);
    void show(bool unblocked, bool busy);

    LoginService* _login = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
    bool _unblocked = false;
    bool _busy = false;
};

}
