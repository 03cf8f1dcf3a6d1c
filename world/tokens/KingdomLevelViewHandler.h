#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class KingdomData;
class KingdomDataRepository;
class PopupCreationService;
class PopupHandler;

/// The kingdom's level, and what it is.
class KingdomLevelViewHandler : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int level MEMBER _level NOTIFY levelChanged)
public:
    void Construct(KingdomDataRepository& kingdom, PopupCreationService& popups, PopupHandler& popupHandler);

    Q_INVOKABLE void explain();
    /// Says where building material comes from: the levels of towns.
    Q_INVOKABLE void explainMaterial();

signals:
    void levelChanged();

protected:
    INJECT(KingdomLevelViewHandler)

private:
    void show();

    const KingdomData* _kingdom = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
    int _level = 0;
};

}
