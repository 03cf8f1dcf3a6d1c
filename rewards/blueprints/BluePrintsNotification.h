#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class BluePrintService;

/// Tells a menu whether a blueprint can be assembled or claimed.
class BluePrintsNotification : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool waiting MEMBER _waiting NOTIFY waitingChanged)
public:
    void Construct(const BluePrintService& bluePrints);

    bool ShouldShowNotification() const;

signals:
    void waitingChanged();

protected:
    INJECT(BluePrintsNotification)

private:
    void update();

    const BluePrintService* _bluePrints = nullptr;
    bool _waiting = false;
};

}
