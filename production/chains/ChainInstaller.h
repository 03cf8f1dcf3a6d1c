#pragma once

namespace Quillmere {

class Container;

void installChains(Container& game);

}
