#pragma once

#include "engine/scene/Component.h"
#include "production/views/ObjectSelectionService.h"

#include <QEasingCurve>
#include <QVector3D>

namespace Quillmere {

class BlockableService;
class SoundService;
class TownData;
class TownViewCameraHandler;
class UnlockConditionsTemplateRepository;

/// A building of a town that can be selected. Its look shows the ring of a
/// selected one.
class BuildingViewModel : public Component, public ISelectableObject, public IConditionalSelectableObject {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(bool selected MEMBER _selected NOTIFY selectedChanged)
public:
    /// The services that every building uses.
    struct Services {
        Services(TownData& town, TownViewCameraHandler& camera, UnlockConditionsTemplateRepository& unlockConditions,
                 ObjectSelectionService& selection, BlockableService& blocking, SoundService& sound)
            : town(town),
              camera(camera),
              unlockConditions(unlockConditions),
              selection(selection),
              blocking(blocking),
              sound(sound) {}

        TownData& town;
        TownViewCameraHandler& camera;
        const UnlockConditionsTemplateRepository& unlockConditions;
        const ObjectSelectionService& selection;
        BlockableService& blocking;
        SoundService& sound;
    };

    void OnSelection() override;
    bool IsSelectable() const override;
    bool IsDeselectable() const override;

    /// Moves the camera to the building within some seconds. To zoom as well, call ZoomCameraToViewModel() first.
    void MoveCameraToViewModel(float seconds = 1, const QEasingCurve& ease = QEasingCurve::OutSine);
    void ZoomCameraToViewModel(float seconds, const QEasingCurve& ease);

    QVector3D worldPosition() const;

signals:
    void selectedChanged();
    void tap();

protected:
    void setServices(const Services& services) { _services = &services; }
    const Services& services() const { return *_services; }
    TownData& town() const { return _services->town; }

    void started() override;
    void tornDown() override;

    /// The ids by which the tutorial blocks selecting and deselecting.
    virtual QString selectionBlockableID() const = 0;
    virtual QString deselectionBlockableID() const = 0;
    virtual QString ClickClip() const = 0;

private:
    void initSelection();
    void onSelectionChanged();

    const Services* _services = nullptr;
    bool _selected = false;
    static constexpr float zoomFocusValue = 0.18f;
};

}
