/*
 * Mirrors the maintenance state of TranslationModule in a QML property and passes a retry back to
 * it. Construct must have run before created, which subscribes to the module.
 */
#pragma once

#include "engine/scene/Component.h"
#include "ui/texts/TranslationModule.h"

namespace Quillmere {

/// Tells a look whether the game's texts are unavailable at the moment.
class TranslationStatus : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool inMaintenance MEMBER _inMaintenance NOTIFY changed)
public:
    void Construct(TranslationModule& texts) { _texts = &texts; }

    Q_INVOKABLE void retry() { _texts->Retry(); }

signals:
    void changed();

protected:
    INJECT(TranslationStatus)
    void created() override {
        _texts->OnMaintenanceChanged.add(this, &TranslationStatus::show);
        // Maintenance may have begun before this object existed, and no event would tell of it.
        show();
    }

private:
    void show() {
        _inMaintenance = _texts->IsInMaintenance();
        emit changed();
    }

    TranslationModule* _texts = nullptr;
    bool _inMaintenance = false;
};

}
