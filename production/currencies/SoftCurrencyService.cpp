#include "production/currencies/SoftCurrencyService.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/device/DevDebug.h"
#include "state/towns/TownData.h"

#include <cmath>

namespace Quillmere {

void SoftCurrencyService::AddCurrency(TownData& town, SoftCurrency currency, double amount) const {
    const double stock = town.GetCurrency(currency) + amount;
    if (!std::isfinite(stock)) return DevDebug::LogError("A town cannot earn " + QString::number(amount));
    town.SetCurrency(currency, stock);
    town.TotalEarnedCurrencies[currency] += amount;
    _messages.Broadcast(TownEvents::CurrencyEarned, town);
}

bool SoftCurrencyService::RequestCurrency(TownData& town, SoftCurrency currency, double requestedAmount) const {
    const double stock = town.GetCurrency(currency);
    if (!(requestedAmount >= 0 && requestedAmount <= stock)) return false;
    town.SetCurrency(currency, stock - requestedAmount);
    town.TotalSpentCurrencies[currency] += requestedAmount;
    _messages.Broadcast(TownEvents::CurrencySpent, town);
    return true;
}

}
