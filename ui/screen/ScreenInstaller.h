#pragma once

namespace Quillmere {

class Container;

/// What the interface knows of the screen and of the places on it.
void installScreen(Container& application);

}
