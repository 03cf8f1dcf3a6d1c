#pragma once

namespace Quillmere {

class Container;

void installProducerViews(Container& game);

}
