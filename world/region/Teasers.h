#pragma once

#include "engine/scene/Component.h"
#include "state/towns/ISelectableObject.h"

namespace Quillmere {

class PopupCreationService;
class PopupHandler;

/// A place on the map that cannot be visited yet. A tap shows an explanation.
class Teaser : public Component, public ISelectableObject {
    Q_OBJECT
    QML_ANONYMOUS
public:
    void Construct(PopupCreationService& popups, PopupHandler& popupHandler) {
        _popups = &popups, _popupHandler = &popupHandler;
    }

protected:
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
};

/// The teaser of the dragon's island.
class DragonIslandTeaserObject : public Teaser {
    Q_OBJECT
    QML_ELEMENT
public:
    void OnSelection() override;
    QString GetSelectableID() const override;

protected:
    INJECT(DragonIslandTeaserObject)
};

/// The teaser of a region that is still locked, which explains how to unlock it.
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
