#pragma once

namespace Quillmere {

class Container;

void installRewards(Container& game);

}
