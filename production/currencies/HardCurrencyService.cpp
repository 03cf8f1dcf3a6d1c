#include "production/currencies/HardCurrencyService.h"

#include "engine/device/DevDebug.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <cmath>

namespace Quillmere {

HardCurrencyService::HardCurrencyService(KingdomDataRepository& repository) : _kingdom(repository.Data()) {}

void HardCurrencyService::AddHardCurrency(double amount) const {
    if (!std::isfinite(amount)) return DevDebug::LogError("Nobody can earn " + QString::number(amount) + " diamonds");
    _kingdom.HardCurrencyStock += amount;
}

bool HardCurrencyService::RequestHardCurrency(double amount) const {
    if (!(amount >= 0 && amount <= _kingdom.HardCurrencyStock)) return false;
    _kingdom.HardCurrencyStock -= amount;
    return true;
}

}
