#pragma once

namespace Quillmere {

class Container;

void installKingdom(Container& game);

}
