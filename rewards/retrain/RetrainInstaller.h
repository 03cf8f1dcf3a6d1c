#pragma once

namespace Quillmere {

class Container;

void installRetraining(Container& game);

}
