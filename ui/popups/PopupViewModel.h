#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

/// A dialog over the game. Its look appears and vanishes with `shown`.
class PopupViewModel : public Component {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(bool shown MEMBER _shown NOTIFY shownChanged)
    Q_PROPERTY(double showDelay MEMBER _showDelay)
public:
    Event<> OnShow;                ///< begins to appear
    Event<> OnInAnimationFinished; ///< has appeared
    Event<> OnClose;               ///< begins to vanish
    Event<> OnCancel;              ///< the player declined
    Event<> OnDestruct;            ///< has vanished

    void StartInAnimation();
    /// Only the first call counts.
    void StartOutAnimation();

    /// What the button in the corner does.
    Q_INVOKABLE virtual void close() { StartOutAnimation(); }
    /// The look says that it has appeared. Only the first call counts.
    Q_INVOKABLE void finishInAnimation();
    /// The look says that it has vanished.
    Q_INVOKABLE void Destruct();

signals:
    void shownChanged();

protected:
    /// What the back key does.
    virtual void back() { close(); }
    /// A second close, or a submit after it, does nothing.
    bool isClosing() const { return _closing; }

private:
    void goBack();
    Routine appear();
    Routine vanishSomehow();
    void setShown(bool shown);

    /// Popups that wait for others are inactive, and are removed all the same.
    std::optional<RoutineOwner> _routines;
    double _showDelay = 0;
    bool _shown = false;
    bool _appeared = false;
    bool _closing = false;
};

}
