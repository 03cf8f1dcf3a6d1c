#pragma once

namespace Quillmere {

class Container;

/// Binds the services for the size and orientation of the screen, and for positions on it.
void installScreen(Container& application);

}
