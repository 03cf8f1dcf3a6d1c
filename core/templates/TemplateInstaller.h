#pragma once

namespace Quillmere {

class Container;

/// Binds each part of the WorldTemplates, which a container above holds, and the repositories over them.
void installTemplates(Container& game);

}
