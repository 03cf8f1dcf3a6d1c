#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class BlockableService;
class ConditionsData;
class MessagingService;
class PopupCreationService;
class PopupHandler;
class UnlockConditionsTemplateRepository;

/// The padlock on the button that leads to the map of the kingdom. Once the first town is large enough, a tap takes it
/// off and opens the map.
class UnlockKingdomMenuButton : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::UnlockKingdomMenuButton::Padlock padlock MEMBER _padlock NOTIFY changed)
    /// The name of a condition that is true for players who have already been on the map. Their button has no padlock.
    Q_PROPERTY(QString unlockOnStartCondition MEMBER _unlockOnStartCondition)
public:
    enum class Padlock { Gone, Closed, Open, Falling };
    Q_ENUM(Padlock)

    void Construct(const UnlockConditionsTemplateRepository& unlockConditions, ConditionsData& conditions,
                   BlockableService& blocking, MessagingService& messages, PopupCreationService& popups,
                   PopupHandler& popupHandler, AsyncProcessor& processor);

    Q_INVOKABLE void tap();

signals:
    void changed();
    void unlocked();

protected:
    INJECT(UnlockKingdomMenuButton)
    void started() override;
    void tornDown() override { _opening = {}; }

private:
    void show(Padlock padlock);
    void takeOff();
    void explain();
    static Routine finish(Ref<UnlockKingdomMenuButton> button);

    const UnlockConditionsTemplateRepository* _unlockConditions = nullptr;
    ConditionsData* _conditions = nullptr;
    BlockableService* _blocking = nullptr;
    const MessagingService* _messages = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
    AsyncProcessor* _processor = nullptr;

    Subscription _opening;
    Padlock _padlock = Padlock::Closed;
    QString _unlockOnStartCondition;
    static constexpr double activationOffset = 0.75; ///< seconds for which the padlock falls
};

}
