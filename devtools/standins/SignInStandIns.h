#pragma once

namespace Quillmere {

class Container;

/// Replaces the platform's game services, the social network and the attribution service by stand-ins.
void installSignInStandIns(Container& process);
/// Binds the screens that the stand-ins open.
void installStandInScreens(Container& game);

}
