#pragma once

namespace Quillmere {

class Container;

/// The sign-in to the social network, and the upload of the profile that other players see.
void installSocial(Container& game);

}
