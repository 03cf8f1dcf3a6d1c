#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class BackActionService;

/// Lets the back key close the object on which this stands, while that is shown.
class BackActionRegistrar : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(BackActionService& backActions) { _backActions = &backActions; }

signals:
    void back();

protected:
    INJECT(BackActionRegistrar)
    void enabled() override;
    void disabled() override;

private:
    BackActionService* _backActions = nullptr;
};

}
