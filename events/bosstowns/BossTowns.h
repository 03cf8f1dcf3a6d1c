#pragma once

#include "engine/scene/Component.h"

#include <QStringList>

namespace Quillmere {

class BossTownService;

/// Tells looks the ids of the kingdom's boss towns.
class BossTowns : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QStringList locationIDs MEMBER _locationIDs NOTIFY locationIDsChanged)
public:
    void Construct(const BossTownService& service);

signals:
    void locationIDsChanged();

protected:
    INJECT(BossTowns)

private:
    QStringList _locationIDs;
};

}
