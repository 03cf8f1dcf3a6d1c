#include "progression/vip/VIPPanel.h"

#include "engine/data/EnumNames.h"
#include "progression/vip/VIPService.h"

namespace Quillmere {

void VIPPanel::Construct(VIPService& vip) {
    _vip = &vip;
    vip.OnPointsChange.add(this, &VIPPanel::update);
    update();
}

void VIPPanel::update() {
    _level = _vip->Level();
    _points = _vip->Points();
    _ladder.clear();
    for (int level = 0; level <= _vip->MaxLevel(); ++level)
        _ladder << rungOf(level);
    emit changed();
}

QVariantMap VIPPanel::rungOf(int level) const {
    const int target = _vip->GetPointsForLevel(level);
    QVariantMap uses;
    for (const UsageType type : enumValues<UsageType>())
        uses[enumName(type)] = _vip->GetUses(type, level);
    return {{"level", level},
            {"points", target},
            {"progress", target > 0 ? std::min(1., double(_points) / target) : 1.},
            {"reached", level <= _level},
            {"uses", uses}};
}

}
