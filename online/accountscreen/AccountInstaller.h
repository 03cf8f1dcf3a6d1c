#pragma once

namespace Quillmere {

class Container;

/// The switch to another account, and the popups about the account and its saves.
void installAccountScreen(Container& game);

}
