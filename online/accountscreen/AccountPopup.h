#pragma once

#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

struct AccountQuestion;

/// Every popup about the player's account: a message, a button to agree and, for most, one to decline.
class AccountPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString identifier MEMBER _identifier NOTIFY constructed)
public:
    /// The kinds of popups. Their names lead to the icon and the texts.
    enum class Identifier {
        AccountChangeUserPopup,
        LoginServiceRestartPopup,
        LoginServiceFailedPopup,
        SocialSaveAccountChangeUserPopup,
        SocialConnectRestartPopup,
        DeviceMismatchPopup,
        SaveFailedPopup,
        GoogleSignInDeprecatedPopup,
    };
    Q_ENUM(Identifier)

    void Construct(const AccountQuestion& question);

    Q_INVOKABLE void ok();
    Q_INVOKABLE void cancel();
    void close() override;

signals:
    void constructed();

protected:
    INJECT(AccountPopup)
    QString subject() const override { return _identifier; }

private:
    void answer(const std::function<void()>& action);

    const AccountQuestion* _question = nullptr;
    QString _identifier;
};

/// At most one of the actions runs, and only once. Each may be absent.
struct AccountQuestion {
    AccountPopup::Identifier Identifier;
    std::function<void()> OnOk = {};
    std::function<void()> OnCancel = {};
    /// Runs when the player closes the popup by the back key or the button in the corner.
    std::function<void()> OnDismiss = {};
};

}
