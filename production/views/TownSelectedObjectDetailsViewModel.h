#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class ObjectSelectionService;
class TownData;

/// A panel that shows itself while its kind of object is selected in the open town. It stands on an object that stays
/// there; what comes and goes is below that.
class TownSelectedObjectDetailsViewModel : public Component {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(bool displayed MEMBER _displayed NOTIFY displayedChanged)
public:
    /// Leaves nothing selected, unless the tutorial forbids it.
    Q_INVOKABLE void close();

signals:
    void displayedChanged();
    /// The panel comes in, also in place of itself when another object of the same kind is selected.
    void entered();

protected:
    void watchSelection(TownData& town, const ObjectSelectionService& selection) {
        townData = &town;
        selectionService = &selection;
    }
    void started() override;

    virtual bool isTargetObjectSelected() const = 0;
    virtual void activatePanel();
    virtual void deactivatePanel();
    bool isDisplayed() const { return _displayed; }

    TownData* townData = nullptr;
    const ObjectSelectionService* selectionService = nullptr;

private:
    void check();
    Routine showNextFrame();

    bool _displayed = false;
    RoutineHandle _showing;
};

}
