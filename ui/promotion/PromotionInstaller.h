#pragma once

namespace Quillmere {

class Container;

/// Binds the rating prompt, the promotion popup and the page of more games. Each is shown only if the content
/// configures its target.
void installPromotion(Container& game);

}
