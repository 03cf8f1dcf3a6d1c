#include "rewards/coupons/CouponWindow.h"

#include "engine/device/Log.h"
#include "engine/scene/Stage.h"
#include "rewards/coupons/CouponModule.h"
#include "rewards/coupons/CouponRedeemer.h"
#include "ui/popups/PopupHandler.h"
#include "ui/texts/Localizer.h"

#include <QHash>

namespace Quillmere {

namespace {

QVariantList giftsOf(const Coupon& coupon) {
    static const QHash<QString, QString> icons = {{"HardCurrency", "diamond"},
                                                  {"Premium", "crown"},
                                                  {"Blueprint", "blueprint"},
                                                  {"BuildingMaterial", "material"},
                                                  {"DailyBonusCard", "gift"}};
    QVariantList gifts;
    for (const auto& [kind, amount] : coupon.Package) {
        const QString text = kind == "Premium" ? QString::number(amount * 24) + " h" : QString::number(amount, 'f', 0);
        if (icons.contains(kind)) gifts << QVariantMap{{"icon", icons.value(kind)}, {"amount", text}};
    }
    return gifts;
}

}

void CouponWindow::Construct(CouponModule& module, const CouponRedeemer& redeemer, const Localizer& localizer) {
    _module = &module;
    _redeemer = &redeemer;
    _localizer = &localizer;
    module.OnChecked.add(this, &CouponWindow::showAnswer);
    OnClose.add(*this, [this] { _module->OnCloseCouponWindow(); });
    say(localizer.Localize("coupon.enter"));
}

void CouponWindow::CheckCode(const QString& code) {
    _code = code;
    _sendable = CouponModule::IsWellFormed(code);
    _redeemed = _refused = _offersReport = false;
    say(_localizer->Localize("coupon.enter"));
}

void CouponWindow::send() {
    if (!_sendable) return;
    if (_offersReport) return _redeemer->OpenTicket();
    if (!_module->StartCouponChecking(_code)) say(_localizer->Localize("coupon.checking"));
}

void CouponWindow::showAnswer(const Coupon& coupon) {
    _redeemed = coupon.State == "success";
    _refused = !_redeemed;
    _gifts = giftsOf(coupon);
    _offersReport = coupon.State == "error" && !_redeemer->TicketAddress().isEmpty();
    _sendable &= !_redeemed;
    if (_redeemed) return say(_localizer->Localize("coupon.success"));
    if (_offersReport) return say(coupon.Message + '\n' + _localizer->Localize("coupon.report"));
    const bool isRefused = coupon.State == "warning" || coupon.State == "error";
    say(isRefused ? coupon.Message : _localizer->Localize("coupon.noAnswer"));
}

void CouponWindow::say(const QString& message) {
    _message = message;
    emit changed();
}

void CouponRedeemButton::Construct(const ModuleManager& modules, PopupHandler& popupHandler) {
    _popupHandler = &popupHandler;
    _module = modules.GetModule<CouponModule>();
    _available = _module;
    if (_module) _module->OnCloseCouponWindow.add(*this, [] { Log::info("Closed Window - Show rewards"); });
    emit constructed();
}

void CouponRedeemButton::open() {
    if (!_module || _window) return;
    _module->OnOpenCouponWindow();
    _window = &create<CouponWindow>(container(), "CouponWindowLook.qml");
    _popupHandler->RequestDisplayPopup(*_window);
}

}
