#pragma once

#include <QString>

namespace Quillmere {

class Container;

/// Binds the coupons. They are checked by the game's own server, unless "maker.json" names another service.
void installCoupons(Container& game, const QString& gameServerUrl);

}
