#pragma once

#include "engine/scene/Component.h"
#include "state/towns/ISelectableObject.h"

namespace Quillmere {

class PopupCreationService;
class PopupHandler;

/// An island on the horizon that nobody can visit yet. Whoever taps it hears about the dragon.
class DragonIslandTeaserObject : public Component, public ISelectableObject {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(PopupCreationService& creation, PopupHandler& popups) { _creation = &creation, _popups = &popups; }

    void OnSelection() override;
    QString GetSelectableID() const override;

protected:
    INJECT(DragonIslandTeaserObject)

private:
    PopupCreationService* _creation = nullptr;
    PopupHandler* _popups = nullptr;
    Ref<QObject> _currentPopup;
};

/// What lies before a region that is still hidden. Whoever taps it hears how to get there.
class IslandTeaser : public Component, public ISelectableObject {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(PopupCreationService& creation, PopupHandler& popups) { _creation = &creation, _popups = &popups; }

    void OnSelection() override;
    QString GetSelectableID() const override;

protected:
    INJECT(IslandTeaser)

private:
    PopupCreationService* _creation = nullptr;
    PopupHandler* _popups = nullptr;
};

}
