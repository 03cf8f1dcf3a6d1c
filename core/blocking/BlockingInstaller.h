#pragma once

namespace Quillmere {

class Container;

void installBlocking(Container& game);

}
