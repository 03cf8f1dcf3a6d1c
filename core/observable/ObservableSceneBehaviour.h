/*
 * Lets a scene component offer options to observers by passing each call on to a container that it
 * holds. Derived components name their options in initObserverOptions and report changes through
 * notifyObservers.
 */
#pragma once

#include "core/observable/ObservableContainer.h"
#include "engine/scene/Component.h"

namespace Quillmere {

/// A component that can be observed like a record.
class ObservableSceneBehaviour : public Component {
    Q_OBJECT
    QML_ANONYMOUS
public:
    // Must run before observers are added, as those of undeclared options are dropped. A
    // constructor of this class could not do it, since the derived override is not reachable from
    // there.
    void Construct() { initObserverOptions(); }

    template<class... Observer>
    void AddObserver(const QString& option, Observer&&... observer) {
        _container.addObserver(option, std::forward<Observer>(observer)...);
    }
    template<class... Observer>
    void RequestObserverRemoval(const QString& option, Observer&&... observer) {
        _container.removeObserver(option, std::forward<Observer>(observer)...);
    }
    void AddObservableOption(const QString& option) { _container.AddObservableOption(option); }

protected:
    /// Declares the options.
    virtual void initObserverOptions() = 0;
    void notifyObservers(const QString& option) { _container.notifyObservers(option); }

private:
    ObservableContainer _container;
};

}
