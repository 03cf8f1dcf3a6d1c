#pragma once

namespace Quillmere {

class Container;

/// Binds the wonder, which needs the backend's seasons.
void installWonders(Container& game);

}
