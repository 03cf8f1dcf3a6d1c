#pragma once

namespace Quillmere {

class Container;

void installDailyBonus(Container& game);

}
