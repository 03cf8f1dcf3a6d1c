#pragma once

namespace Quillmere {

class Container;

void installScenes(Container& game);

}
