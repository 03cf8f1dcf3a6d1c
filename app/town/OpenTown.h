#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class TownData;

/// The properties of the open town, for looks.
class OpenTown : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString locationID READ locationID NOTIFY changed)
    Q_PROPERTY(int level READ level NOTIFY changed)
public:
    void Construct(TownData& town) { _town = &town; }

    QString locationID() const;
    int level() const;

signals:
    void changed();

protected:
    INJECT(OpenTown)
    void created() override;

private:
    TownData* _town = nullptr;
};

}
