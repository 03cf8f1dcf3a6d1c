#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class ActionEvent;
class ActionEventsService;
class PopupCreationService;
class PopupHandler;

/// Announces the event that was offered when its panel was made.
class ActionEventNotification : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int producerType MEMBER _producerType NOTIFY described)
public:
    void Construct(const ActionEventsService& events, PopupCreationService& popups, PopupHandler& popupHandler);

    /// Opens the popup of the event, and replaces an earlier one.
    Q_INVOKABLE void openPopup();

signals:
    void described();

protected:
    INJECT(ActionEventNotification)

private:
    const ActionEventsService* _events = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
    std::shared_ptr<ActionEvent> _event;
    int _producerType = 0;
};

}
