/*
 * Keeps two facts about saving that looks can bind to, both announced by one shared signal.
 */
#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class DataSaveHandler;

/// The state of saving, for looks.
class SaveProcessHandler : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool saving MEMBER _saving NOTIFY changed)
    Q_PROPERTY(bool lastSaveSuccessful MEMBER _lastSaveSuccessful NOTIFY changed)

public:
    void Construct(DataSaveHandler& saver) { _saver = &saver; }

signals:
    void changed();

protected:
    INJECT(SaveProcessHandler)
    void created() override;

private:
    DataSaveHandler* _saver = nullptr;
    bool _saving = false;
    // Begins as true, so that no failure shows before a first save has finished.
    bool _lastSaveSuccessful = true;
};

}
