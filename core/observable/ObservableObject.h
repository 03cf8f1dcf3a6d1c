#pragma once

#include "engine/events/Event.h"

#include <QString>
#include <typeinfo>
#include <vector>

namespace Quillmere {

/// A record or model that notifies its observers when one of its options changes. Options must be declared before use,
/// mostly by Observable members. Misuse is ignored and logged for developers.
class ObservableObject {
public:
    ObservableObject() = default;
    ObservableObject(const ObservableObject&) = delete;
    ObservableObject& operator=(const ObservableObject&) = delete;
    virtual ~ObservableObject() = default;

    /// Raised for every option, after its own observers were called.
    Event<ObservableObject&, const QString&> PropertyChanged;

    void AddObservableOption(const QString& option) { declare(option); }

    template<class T, class Member>
    void addObserver(const QString& option, T* observer, Member callback) {
        add(option, {observer, callback}, typeid(T));
    }
    /// The function is called as long as its owner lives.
    template<std::invocable Function>
    void addObserver(const QString& option, const Listener& owner, Function function) {
        add(option, {owner, std::move(function)}, typeid(owner));
    }
    /// The function is called as long as the subscription lives.
    template<std::invocable Function>
    [[nodiscard]] Subscription subscribe(const QString& option, Function function) {
        Option* found = declared(option);
        return found ? found->changed.subscribe(std::move(function)) : Subscription();
    }
    template<class T, class Member>
    void removeObserver(const QString& option, T* observer, Member callback) {
        remove(option, {observer, callback}, typeid(T));
    }

protected:
    void notifyObservers(const QString& option);

private:
    template<class T>
    friend class Observable;

    struct Option {
        QString key;
        Event<> changed;
    };

    std::size_t declare(const QString& key);
    Option* declared(const QString& key);
    void add(const QString& key, const Delegate<>& observer, const std::type_info& type);
    void remove(const QString& key, const Delegate<>& observer, const std::type_info& type);
    void notify(std::size_t option);

    std::vector<Option> _options;
};

}
