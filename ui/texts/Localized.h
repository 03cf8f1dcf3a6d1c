#pragma once

#include "engine/scene/Component.h"
#include "ui/texts/Localizer.h"

namespace Quillmere {

/// A text in the player's language, for looks: `Localized { id: days; key: "time.days"; parameters: [count] }`.
class Localized : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString key MEMBER _key NOTIFY wantedChanged)
    Q_PROPERTY(QStringList parameters MEMBER _parameters NOTIFY wantedChanged)
    Q_PROPERTY(QString text MEMBER _text NOTIFY textChanged)
public:
    Localized();
    void Construct(Localizer& localizer);

signals:
    void wantedChanged();
    void textChanged();

protected:
    INJECT(Localized)

private:
    void localize();

    Localizer* _localizer = nullptr;
    QString _key;
    QStringList _parameters;
    QString _text;
};

}
