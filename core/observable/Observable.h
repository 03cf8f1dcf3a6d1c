#pragma once

#include "core/observable/ObservableObject.h"

#include <utility>

namespace Quillmere {

/// A member that reads like its value, and notifies its option when it is set to another one:
/// `Observable<double> HardCurrencyStock{this, ObservableOptions::HardCurrency};`
template<class T>
class Observable {
public:
    /// Declares the option. A pointer to a record counts as changed when it points to another record.
    Observable(ObservableObject* owner, const QString& option, T value = {})
        : _value(std::move(value)), _owner(owner), _option(owner->declare(option)) {}
    Observable(const Observable&) = delete;

    const T& get() const { return _value; }
    operator const T&() const { return _value; }
    /// Access to the value that notifies nobody, for a record that is being read from its stored form.
    T& unobserved() { return _value; }

    /// Calls a listener after every change: `farm.OutputLevel.observe(this, &Panel::showLevel);`
    template<class Observer, class Callback>
    void observe(Observer&& observer, Callback callback) const {
        _owner->addObserver(_owner->_options[_option].key, std::forward<Observer>(observer), std::move(callback));
    }

    /// The function is called after every change, as long as the subscription lives.
    template<std::invocable Function>
    [[nodiscard]] Subscription subscribe(Function function) const {
        return _owner->_options[_option].changed.subscribe(std::move(function));
    }

    Observable& operator=(T value) {
        if (_value == value) return *this;
        _value = std::move(value);
        _owner->notify(_option);
        return *this;
    }
    Observable& operator=(const Observable& other) { return *this = other._value; }
    Observable& operator+=(const T& more) { return *this = _value + more; }
    Observable& operator-=(const T& less) { return *this = _value - less; }

private:
    T _value;
    ObservableObject* _owner;
    std::size_t _option;
};

}
