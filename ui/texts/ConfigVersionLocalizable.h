#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class ConfigService;

/// The version of the configuration that the game uses, for looks. Don't use it in the scenes of the start, where
/// reading the version would keep the old configuration.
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
