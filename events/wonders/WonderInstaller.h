#pragma once

namespace Quillmere {

class Container;

/// Needs the backend's seasons.
void installWonders(Container& game);

}
