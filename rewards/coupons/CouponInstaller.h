#pragma once

#include <QString>

namespace Quillmere {

class Container;

/// The game's own server answers coupons, unless "maker.json" names another service.
void installCoupons(Container& game, const QString& gameServerUrl);

}
