#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class ConfigService;

/// Which version of the configuration the game runs on, for looks.
/// It has no place in the scenes of the start, where reading it would hold on to the old one.
class ConfigVersionLocalizable : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString text MEMBER _text NOTIFY localized)
public:
    void Construct(const ConfigService& config) { _config = &config; }

signals:
    void localized();

protected:
    INJECT(ConfigVersionLocalizable)
    void started() override;

private:
    const ConfigService* _config = nullptr;
    QString _text;
};

}
