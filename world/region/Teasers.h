#pragma once

#include "engine/scene/Component.h"
#include "state/towns/ISelectableObject.h"

namespace Quillmere {

class PopupCreationService;
class PopupHandler;

/// What nobody can visit yet. Whoever taps it hears more.
class Teaser : public Component, public ISelectableObject {
    Q_OBJECT
    QML_ANONYMOUS
public:
    void Construct(PopupCreationService& creation, PopupHandler& popups) { _creation = &creation, _popups = &popups; }

protected:
    PopupCreationService* _creation = nullptr;
    PopupHandler* _popups = nullptr;
};

/// An island on the horizon, and a dragon.
class DragonIslandTeaserObject : public Teaser {
    Q_OBJECT
    QML_ELEMENT
public:
    void OnSelection() override;
    QString GetSelectableID() const override;

protected:
    INJECT(DragonIslandTeaserObject)

private:
    Ref<QObject> _currentPopup;
};

/// What lies before a region that is still hidden, and how to get there.
class IslandTeaser : public Teaser {
    Q_OBJECT
    QML_ELEMENT
public:
    void OnSelection() override;
    QString GetSelectableID() const override;

protected:
    INJECT(IslandTeaser)
};

}
