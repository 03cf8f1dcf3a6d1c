#include "world/tokens/BuiltTownViewModel.h"

#include "state/towns/TownData.h"
#include "world/kingdom/TownNavigationHandler.h"

#include <cmath>

namespace Quillmere {

void BuiltTownViewModel::Construct(const Services& services, TownNavigationHandler& navigation) {
    setServices(services);
    _navigation = &navigation;
}

void BuiltTownViewModel::SetTownData(TownData& town) {
    TownTokenViewModel::SetTownData(town);
    town.Level.observe(this, &BuiltTownViewModel::update);
    town.TradeBonusFromOtherTowns.observe(this, &BuiltTownViewModel::update);
    update();
}

void BuiltTownViewModel::update() {
    _level = town().Level;
    // nearbyint() rounds halves to the even number.
    const float percent = std::nearbyint(town().TradeBonusFromOtherTowns * 100);
    _tradeBonus = QStringLiteral("+%1%").arg(int(percent));
    emit changed();
}

void BuiltTownViewModel::act() { _navigation->NavigateToTown(town()); }

}
