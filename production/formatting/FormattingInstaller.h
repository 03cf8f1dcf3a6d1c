#pragma once

namespace Quillmere {

class Container;

void installFormatting(Container& game);

}
