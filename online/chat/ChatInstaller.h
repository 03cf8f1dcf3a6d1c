#pragma once

namespace Quillmere {

class Container;

/// The chat of the wonder screen. Needs the server.
void installChat(Container& game);

}
