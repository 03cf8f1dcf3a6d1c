#include "production/currencies/CurrencyInstaller.h"

#include "engine/container/Container.h"
#include "production/currencies/CurrencyExchangeService.h"
#include "production/currencies/HardCurrencyService.h"
#include "production/currencies/HeldCounters.h"
#include "production/currencies/SoftCurrencyService.h"

namespace Quillmere {

void installCurrencies(Container& game) {
    game.single<SoftCurrencyService>();
    game.single<HardCurrencyService>();
    game.single<CurrencyExchangeService>();
    game.single<HeldCounters>();
}

}
