#pragma once

namespace Quillmere {

class Container;

void installNews(Container& game);

}
