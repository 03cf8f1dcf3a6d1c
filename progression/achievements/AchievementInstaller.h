#pragma once

namespace Quillmere {

class Container;

void installAchievements(Container& game);

}
