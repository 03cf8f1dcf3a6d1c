#include "production/workers/UsesLocalizable.h"

#include "production/workers/DailyUses.h"
#include "state/features/ManagerUseData.h"

#include <algorithm>

namespace Quillmere {

void UsesLocalizable::Construct(ManagerUseDatasRepository& uses, const DailyUses& dailyUses) {
    _uses = &uses;
    _dailyUses = &dailyUses;
}

void UsesLocalizable::created() {
    _data = &_uses->GetUseData(_type);
    frame(0);
}

/// Updated in every frame, for the number changes with a use, a new day and a higher VIP level.
void UsesLocalizable::frame(double) {
    const QString text = QString::number(std::max(0, _dailyUses->GetUses(_type) - _data->Uses()));
    if (std::exchange(_text, text) != text) emit textChanged();
}

}
