#include "rewards/timewarps/TimeWarpPopups.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "production/formatting/CurrencyFormattingService.h"

namespace Quillmere {

TimeWarpFigures::TimeWarpFigures(const TimeWarp& warp, const CurrencyFormattingService& format)
    : wholeRegion(warp.Item == InventoryItemType::RegionTimeWarp),
      place(warp.Place),
      hours(QString::number(warp.Seconds / 3600)),
      towns(QString::number(warp.BuiltTowns)),
      money(format.FormatCurrency(warp.Money)),
      glory(format.FormatCurrency(warp.Glory)) {}

void TimeWarpPopup::Construct(const TimeWarpUse& use, const VIPService& vip, MessagingService& messages,
                              const CurrencyFormattingService& format) {
    askFor(use, vip, messages);
    _item = use.Warp.Item;
    _messages = &messages;
    _warp = TimeWarpFigures(use.Warp, format);
    emit constructed();
}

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
    if (isClosing()) return;
    StartOutAnimation();
    _submitAction();
    emit collected();
    _messages->Broadcast(GeneralEvents::PopupCollectButtonTaped);
}

}
