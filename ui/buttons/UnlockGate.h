#pragma once

#include "core/kinds/UnlockConditionType.h"
#include "engine/scene/Component.h"

namespace Quillmere {

class UnlockConditionsTemplateRepository;

/// Tells a look whether a feature is unlocked: `enabled: gate.open`. Once open, it stays open.
class UnlockGate : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// Unset is always open.
    Q_PROPERTY(Quillmere::UnlockConditionType type MEMBER _type)
    Q_PROPERTY(bool open MEMBER _open NOTIFY openChanged)
public:
    void Construct(const UnlockConditionsTemplateRepository& gates);

signals:
    void openChanged();
    /// Emitted when the gate opens while the look exists.
    void opened();

protected:
    INJECT(UnlockGate)

private:
    void unlock();

    UnlockConditionType _type = UnlockConditionType::Unset;
    Subscription _gate;
    bool _open = false;
};

}
