#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class KingdomData;
class KingdomDataRepository;
class PopupCreationService;
class PopupHandler;

/// Shows the kingdom's level, and explains it.
class KingdomLevelViewHandler : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int level MEMBER _level NOTIFY levelChanged)
public:
    void Construct(KingdomDataRepository& kingdom, PopupCreationService& popups, PopupHandler& popupHandler);

    Q_INVOKABLE void explain();
    /// Explains that building material comes from the levels of towns.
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
