#pragma once

#include "core/cheats/CheatSettings.h"
#include "engine/scene/Component.h"

namespace Quillmere {

/// Hides its object where cheats are off.
class HideInNonCheatBuild : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(const CheatSettings* settings) { _settings = settings; }

protected:
    INJECT(HideInNonCheatBuild)
    void started() override {
        if (!_settings || !_settings->CheatsEnabled) object()->setProperty("visible", false);
    }

private:
    const CheatSettings* _settings = nullptr;
};

/// Removes geometry, materials and collider of a model that only designers must see. Its children stay.
class HideInBuild : public Component {
    Q_OBJECT
    QML_ELEMENT
protected:
    INJECT(HideInBuild)
    void started() override;
};

}
