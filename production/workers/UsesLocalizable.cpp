#include "production/workers/UsesLocalizable.h"

#include "production/workers/DailyUses.h"
#include "state/features/ManagerUseData.h"

namespace Quillmere {

void UsesLocalizable::Construct(ManagerUseDatasRepository& uses, const DailyUses& dailyUses) {
    _uses = &uses;
    _dailyUses = &dailyUses;
}

void UsesLocalizable::created() {
    _data = &_uses->GetUseData(_type);
    _data->addObserver(ManagerUseData::ObservableOptions::Uses, this, &UsesLocalizable::count);
    count();
}

void UsesLocalizable::count() {
    _text = QString::number(_dailyUses->GetUses(_type) - _data->Uses());
    emit textChanged();
}

}
