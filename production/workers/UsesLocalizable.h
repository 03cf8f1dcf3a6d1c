#pragma once

#include "core/kinds/UsageType.h"
#include "engine/scene/Component.h"

namespace Quillmere {

class ManagerUseData;
class ManagerUseDatasRepository;
class DailyUses;

/// The text with the remaining uses of today.
class UsesLocalizable : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::UsageType type MEMBER _type)
    Q_PROPERTY(QString text MEMBER _text NOTIFY textChanged)
public:
    void Construct(ManagerUseDatasRepository& uses, const DailyUses& dailyUses);

signals:
    void textChanged();

protected:
    INJECT(UsesLocalizable)
    void created() override;
    void frame(double seconds) override;

private:
    ManagerUseDatasRepository* _uses = nullptr;
    ManagerUseData* _data = nullptr;
    const DailyUses* _dailyUses = nullptr;
    UsageType _type = UsageType::Unset;
    QString _text;
};

}
