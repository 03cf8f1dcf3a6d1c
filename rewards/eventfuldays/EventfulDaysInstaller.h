#pragma once

namespace Quillmere {

class Container;

void installEventfulDays(Container& game);

}
