#include "world/tokens/TownTokenViewModel.h"

#include "engine/data/EnumNames.h"
#include "ui/sound/SoundService.h"
#include "world/selection/SelectableID.h"
#include "world/tokens/RegionTownViewModelBlockableService.h"

#include <stdexcept>

namespace Quillmere {

void TownTokenViewModel::show(bool shown) {
    _shown = shown;
    emit shownChanged();
}

void TownTokenViewModel::OnSelection() {
    if (!_services->sound) {
        const QString type = QString(metaObject()->className()).section("::", -1);
        throw std::runtime_error(type.toStdString() + " - No Sound Service In Scene");
    }
    _services->sound->PlayInstancedSound("button");
    tap();
}

void TownTokenViewModel::tap() {
    emit tapped();
    if (_services->blocking.IsRegionTownViewModelSelectable(_town)) act();
}

QString TownTokenViewModel::GetSelectableID() const { return enumName(SelectableID::RegionTown); }

}
