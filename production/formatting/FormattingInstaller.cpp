#include "production/formatting/FormattingInstaller.h"

#include "engine/container/Container.h"
#include "production/formatting/CurrencyFormattingService.h"
#include "production/formatting/TimeFormattingService.h"

namespace Quillmere {

void installFormatting(Container& game) {
    game.single<CurrencyFormattingService>();
    game.single<TimeFormattingService>();
}

}
