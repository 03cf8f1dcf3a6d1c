#pragma once

namespace Quillmere {

class Container;

void installTowns(Container& game);

}
