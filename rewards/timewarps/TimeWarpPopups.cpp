/*
 * Turns a time warp into the texts of the popups before and after it, and ties these popups to the
 * game's messages. Construct fills the figures once, so a later change of income doesn't alter
 * what a popup shows. Closing the second popup runs the submit action that came with its data.
 */
#include "rewards/timewarps/TimeWarpPopups.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "ui/popups/PopupCreationService.h"

namespace Quillmere {

// Hours are written without trailing zeros: 14400 seconds give "4", and 5400 give "1.5".
TimeWarpFigures::TimeWarpFigures(const TimeWarp& warp, const CurrencyFormattingService& format)
    : wholeRegion(warp.Item == InventoryItemType::RegionTimeWarp),
      place(warp.Place),
      hours(QString::number(warp.Seconds / 3600)),
      towns(QString::number(warp.BuiltTowns)),
      money(format.FormatCurrency(warp.Money)),
      glory(format.FormatCurrency(warp.Glory)) {}

void TimeWarpPopup::Construct(const TimeWarpUse& use, const DailyUses& dailyUses, MessagingService& messages,
                              const CurrencyFormattingService& format) {
    askFor(use, dailyUses, messages);
    _item = use.Warp.Item;
    _messages = &messages;
    _warp = TimeWarpFigures(use.Warp, format);
    emit constructed();
}

// Tells listeners that the item is selected. tornDown sends the same message with false, so the
// two must stay a pair.
void TimeWarpPopup::started() {
    UsePowerUpPopup::started();
    _messages->Broadcast(GeneralEvents::ItemSelected, _item, true);
}

void TimeWarpPopup::tornDown() { _messages->Broadcast(GeneralEvents::ItemSelected, _item, false); }

void AfterTimeWarpPopup::Construct(const TimeWarpGain& gain, const MessagingService& messages,
                                   const CurrencyFormattingService& format) {
    _submitAction = gain.SubmitAction;
    _messages = &messages;
    _warp = TimeWarpFigures(gain.Warp, format);
    emit constructed();
}

void AfterTimeWarpPopup::close() {
    // A second tap ends here, since running the submit action again would pay the gains twice.
    if (isClosing()) return;
    StartOutAnimation();
    _submitAction();
    emit collected();
    _messages->Broadcast(GeneralEvents::PopupCollectButtonTaped);
}

PopupViewModel& PopupCreationService::CreateTimeWarpPopup(TimeWarpUse use) {
    return make("TimeWarpPopupLook.qml", std::move(use));
}

PopupViewModel& PopupCreationService::CreateAfterTimeWarpPopup(TimeWarpGain gain) {
    return make("AfterTimeWarpPopupLook.qml", std::move(gain));
}

}
