#pragma once

#include "world/selection/BuildingViewModel.h"

namespace Quillmere {

class BuildingViewModelHandler;

/// The town hall. It is visible and can be tapped once it is unlocked.
class TownHallViewModel : public BuildingViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int visualsLevel MEMBER _visualsLevel NOTIFY visualsLevelChanged)
public:
    void Construct(const Services& services, BuildingViewModelHandler& buildings);

    QString GetSelectableID() const override;

signals:
    void visualsLevelChanged();

protected:
    INJECT(TownHallViewModel)
    void started() override;
    void tornDown() override;

    QString selectionBlockableID() const override;
    QString deselectionBlockableID() const override;
    QString ClickClip() const override { return "town-hall"; }

private:
    void onUnlockedChange();

    BuildingViewModelHandler* _buildings = nullptr;
    int _visualsLevel = 0;
};

}
