#include "production/workers/UsesLocalizable.h"

#include "progression/vip/VIPService.h"
#include "state/ManagerUseData.h"

namespace Quillmere {

void UsesLocalizable::Construct(ManagerUseDatasRepository& uses, const VIPService& vip) {
    _uses = &uses;
    _vip = &vip;
}

void UsesLocalizable::created() {
    _data = &_uses->GetUseData(_type);
    _data->addObserver(ManagerUseData::ObservableOptions::Uses, this, &UsesLocalizable::count);
    count();
}

void UsesLocalizable::count() {
    _text = QString::number(_vip->GetUses(_type) - _data->Uses());
    emit textChanged();
}

}
