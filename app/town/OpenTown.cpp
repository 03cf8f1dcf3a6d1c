#include "app/town/OpenTown.h"

#include "state/towns/TownData.h"

namespace Quillmere {

void OpenTown::created() {
    _town->Level.observe(this, &OpenTown::changed);
    emit changed();
}

// Looks read the level before the town has been injected.
int OpenTown::level() const { return _town ? _town->Level.get() : 0; }

}
