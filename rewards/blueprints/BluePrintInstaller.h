#pragma once

namespace Quillmere {

class Container;

void installBluePrints(Container& game);

}
