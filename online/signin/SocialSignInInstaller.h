#pragma once

namespace Quillmere {

class Container;

/// The sign-in to the platform's game services, and the account that the platform keeps.
void installSignIn(Container& backend);

}
