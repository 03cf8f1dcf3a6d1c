#pragma once

#include "core/kinds/UnlockConditionType.h"
#include "engine/scene/Component.h"

namespace Quillmere {

class TownTemplateRepository;
class UnlockConditionsTemplateRepository;

/// The town and the level that a gate waits for, so that a lock can say when it opens. Level 0 is the town's founding.
class GateGoal : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::UnlockConditionType type MEMBER _type)
    /// The text key of the town's name. Empty when the gate waits for something else.
    Q_PROPERTY(QString townKey MEMBER _townKey NOTIFY changed)
    Q_PROPERTY(int level MEMBER _level NOTIFY changed)
public:
    void Construct(const UnlockConditionsTemplateRepository* gates, const TownTemplateRepository* towns);

signals:
    void changed();

protected:
    INJECT(GateGoal)

private:
    UnlockConditionType _type = UnlockConditionType::Unset;
    QString _townKey;
    int _level = 0;
};

}
