#include "app/town/OpenTown.h"

#include "state/towns/TownData.h"

namespace Quillmere {

void OpenTown::created() {
    _town->Level.observe(this, &OpenTown::changed);
    emit changed();
}

// Looks read these before the town has been injected.

QString OpenTown::locationID() const { return _town ? _town->LocationID : QString(); }

int OpenTown::level() const { return _town ? _town->Level.get() : 0; }

}
