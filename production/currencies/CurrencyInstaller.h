#pragma once

namespace Quillmere {

class Container;

void installCurrencies(Container& game);

}
