#pragma once

namespace Quillmere {

class Container;

/// Binds the sign-in to the platform's game services, and the handling of the account that the platform keeps.
void installSignIn(Container& backend);

}
