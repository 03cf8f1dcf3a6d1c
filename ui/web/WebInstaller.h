#pragma once

#include <QString>

namespace Quillmere {

class Container;

void installWeb(Container& game, const QString& gameServerUrl);

}
