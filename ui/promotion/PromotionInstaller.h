#pragma once

namespace Quillmere {

class Container;

/// The rating prompt, the promotion popup and the page of more games. Each stays away until the content names what it
/// leads to.
void installPromotion(Container& game);

}
