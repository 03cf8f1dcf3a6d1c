#include "production/currencies/CurrencyDisplay.h"

#include "production/currencies/HeldCounters.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <optional>

namespace Quillmere {

struct CurrencyDisplay::Description {
    std::optional<SoftCurrency> ofTown;
    QStringList options;
    std::optional<UIActionKey> arrival;
};

const CurrencyDisplay::Description& CurrencyDisplay::description() const {
    using Town = TownData::ObservableOptions;
    using Kingdom = KingdomData::ObservableOptions;
    static const Description descriptions[] = {
        {SoftCurrency::Money, {Town::MoneyAdded, Town::MoneySpent}, UIActionKey::TownMoneyAmountIconAnimation},
        {SoftCurrency::Worker, {Town::WorkerAdded, Town::WorkerSpent}, UIActionKey::TownWorkerAmountIconAnimation},
        {{}, {Kingdom::HardCurrency}, UIActionKey::TownDiamondsAmountIconAnimation},
        {{}, {Kingdom::TownBuildCurrencyAmount}, {}},
    };
    return descriptions[_stock];
}

void CurrencyDisplay::Construct(TownData* town, KingdomDataRepository& kingdom, const CurrencyFormattingService& format,
                                UIActionsRepository& actions, HeldCounters& counters) {
    _town = town;
    _kingdom = &kingdom.Data();
    _format = &format;
    _actions = &actions;
    _counters = &counters;
}

void CurrencyDisplay::started() {
    ObservableObject* record = description().ofTown ? static_cast<ObservableObject*>(_town) : _kingdom;
    for (const QString& option : description().options)
        record->addObserver(option, this, &CurrencyDisplay::follow);
    if (description().ofTown) _counters->released.add(this, &CurrencyDisplay::show);
    show();
}

void CurrencyDisplay::enabled() {
    if (description().arrival) _actions->AddAction(*description().arrival, {this, &CurrencyDisplay::answer});
}

void CurrencyDisplay::disabled() {
    if (description().arrival) _actions->RemoveAction(*description().arrival, {this, &CurrencyDisplay::answer});
}

double CurrencyDisplay::held() const {
    if (description().ofTown) return _town->GetCurrency(*description().ofTown);
    return _stock == Diamonds ? _kingdom->HardCurrencyStock : _kingdom->TownBuildCurrencyAmount;
}

void CurrencyDisplay::follow() {
    if (!description().ofTown || !_counters->areHeld()) show();
}

void CurrencyDisplay::show() {
    _amount = _format->FormatCurrency(held());
    emit amountChanged();
    emit blink();
}

}
