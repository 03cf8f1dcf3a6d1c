#pragma once

#include "ui/popups/PopupViewModel.h"

#include <QVariantList>

namespace Quillmere {

class CouponModule;
class CouponRedeemer;
class Localizer;
class ModuleManager;
class PopupHandler;
struct Coupon;

/// The popup in which the player enters a code, and sees the answer of the coupon service.
class CouponWindow : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString message MEMBER _message NOTIFY changed)
    Q_PROPERTY(bool sendable MEMBER _sendable NOTIFY changed)
    Q_PROPERTY(bool redeemed MEMBER _redeemed NOTIFY changed)
    /// The contents of the redeemed package. Each has an `icon` and an `amount`.
    Q_PROPERTY(QVariantList gifts MEMBER _gifts NOTIFY changed)
    Q_PROPERTY(bool refused MEMBER _refused NOTIFY changed)
    /// The button sends an error report instead of the code.
    Q_PROPERTY(bool offersReport MEMBER _offersReport NOTIFY changed)
public:
    void Construct(CouponModule& module, const CouponRedeemer& redeemer, const Localizer& localizer);

    /// The player has changed the code.
    Q_INVOKABLE void CheckCode(const QString& code);
    Q_INVOKABLE void send();

signals:
    void changed();

protected:
    INJECT(CouponWindow)

private:
    void showAnswer(const Coupon& coupon);
    void say(const QString& message);

    CouponModule* _module = nullptr;
    const CouponRedeemer* _redeemer = nullptr;
    const Localizer* _localizer = nullptr;
    QString _code;
    QString _message;
    bool _sendable = false;
    bool _redeemed = false;
    QVariantList _gifts;
    bool _refused = false;
    bool _offersReport = false;
};

/// Opens the window for coupons, in a game that has their module.
class CouponRedeemButton : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool available MEMBER _available NOTIFY constructed)
public:
    void Construct(const ModuleManager& modules, PopupHandler& popupHandler);

    Q_INVOKABLE void open();

signals:
    void constructed();

protected:
    INJECT(CouponRedeemButton)

private:
    CouponModule* _module = nullptr;
    PopupHandler* _popupHandler = nullptr;
    bool _available = false;
    Ref<CouponWindow> _window;
};

}
