#include "app/town/OpenTown.h"

#include "state/towns/TownData.h"

namespace Quillmere {

void OpenTown::created() {
    _town->Level.observe(this, &OpenTown::changed);
    emit changed();
}

// Looks read it before the town is known.
int OpenTown::level() const { return _town ? _town->Level.get() : 0; }

}
