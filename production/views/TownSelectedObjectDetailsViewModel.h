#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class ObjectSelectionService;
class TownData;

/// A panel that shows itself while its kind of object is selected in the open town. It must stand on an object that is
/// always visible; the part that is shown and hidden is a child of it.
class TownSelectedObjectDetailsViewModel : public Component {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(bool displayed MEMBER _displayed NOTIFY displayedChanged)
public:
    /// Clears the selection, unless the tutorial blocks that.
    Q_INVOKABLE void close();

signals:
    void displayedChanged();
    /// Emitted when the panel must slide in, also when another object of the same kind is selected.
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
