#pragma once

namespace Quillmere {

class Container;

void installInventory(Container& game);

}
