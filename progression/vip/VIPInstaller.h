#pragma once

namespace Quillmere {

class Container;

void installVIP(Container& game);

}
