/*
 * Offers QML a flag for a pending level-up bonus and a call that opens its popup. The flag is
 * false until the unlock condition has been met and check() has compared the levels.
 */
#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class PopupCreationService;
class PopupHandler;
class TownData;
class UnlockConditionsTemplateRepository;

/// Tells that the open town has a bonus for new levels to give, and opens its popup.
class LevelUpNotification : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool pending MEMBER _pending NOTIFY pendingChanged)
public:
    void Construct(TownData& town, const UnlockConditionsTemplateRepository& gates, PopupCreationService& popups,
                   PopupHandler& popupHandler);

    Q_INVOKABLE void activate();

signals:
    void pendingChanged();

protected:
    INJECT(LevelUpNotification)
    void started() override;

private:
    void check();

    // Null until Construct() has run, which must therefore come before started() and activate().
    TownData* _town = nullptr;
    const UnlockConditionsTemplateRepository* _gates = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
    // Holds the subscription to the unlock condition, whose callback uses this component.
    Subscription _gate;
    bool _pending = false;
};

}
