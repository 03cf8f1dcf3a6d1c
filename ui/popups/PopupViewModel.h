#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

/// A dialog over the game. Its look appears and vanishes with `shown`.
class PopupViewModel : public Component {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(bool shown MEMBER _shown NOTIFY shownChanged)
    Q_PROPERTY(double showDelay MEMBER _showDelay)
    /// Whether it opens at once, over the other popups, instead of waiting for its turn.
    Q_PROPERTY(bool overOthers MEMBER _overOthers)
public:
    Event<> OnShow;                ///< begins to appear
    Event<> OnInAnimationFinished; ///< has appeared
    Event<> OnClose;               ///< begins to vanish
    Event<> OnCancel;              ///< the player declined
    Event<> OnDestruct;            ///< has vanished

    /// Called by the PopupHandler, which alone decides when a popup appears.
    void StartInAnimation();
    /// Closes the popup. Further calls have no effect.
    void StartOutAnimation();

    /// Called by the button in the corner.
    Q_INVOKABLE virtual void close() { StartOutAnimation(); }
    /// The look calls this when it has appeared. Further calls have no effect.
    Q_INVOKABLE void finishInAnimation();
    /// The look calls this when it has vanished.
    Q_INVOKABLE void Destruct();

    bool ComesOverOthers() const { return _overOthers; }
    /// Whether the other popup tells or asks the player the same.
    bool IsLike(const PopupViewModel& other) const;

signals:
    void shownChanged();

protected:
    /// Called by the back key.
    virtual void back() { close(); }
    /// What distinguishes it from other popups of its class that may be open or waiting at the same time.
    virtual QString subject() const { return {}; }
    /// Whether the player can read it by now.
    bool hasAppeared() const { return _appeared; }
    /// Whether the popup is closing. A second close, or a submit after it, must have no effect.
    bool isClosing() const { return _closing; }

private:
    void goBack();
    Routine appear();
    Routine vanishSomehow();
    void setShown(bool shown);

    /// The popup's own routines. Those of Component would not run in a queued popup, which is inactive but can still be
    /// removed.
    std::optional<RoutineOwner> _routines;
    double _showDelay = 0;
    bool _overOthers = false;
    bool _shown = false;
    bool _appeared = false;
    bool _closing = false;
};

}
