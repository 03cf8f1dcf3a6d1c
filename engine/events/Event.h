#pragma once

#include "engine/events/Delegate.h"

#include <algorithm>
#include <ranges>
#include <vector>

namespace Quillmere {

/// A subscription that ends with its handle, for spans shorter than the listener's life.
class Subscription {
public:
    Subscription() = default;
    Subscription(Subscription&& other) noexcept : _life(std::exchange(other._life, Life())) {}
    Subscription& operator=(Subscription&& other) noexcept {
        std::swap(_life, other._life);
        return *this;
    }
    ~Subscription() { end(); }

    void end() { _life.end(); }

private:
    template<class...>
    friend class Event;

    Life _life;
};

/// Calls its listeners in the order of their subscription.
/// A call reaches the listeners that were there when it began; one that was destroyed meanwhile is skipped.
/// An exception of a listener ends the call and reaches the raiser.
template<class... Args>
class Event {
public:
    using Handler = Delegate<Args...>;

    Event() = default;
    /// A copy of an object starts without the listeners of the original.
    Event(const Event&) {}
    Event& operator=(const Event&) { return *this; }
    Event(Event&&) noexcept = default;
    Event& operator=(Event&&) noexcept = default;

    void add(Handler handler) {
        auto& handlers = writable();
        if (handlers.size() == handlers.capacity()) std::erase_if(handlers, &Handler::over);
        handlers.push_back(std::move(handler));
    }
    template<class T, class Member>
    void add(T* object, Member member) {
        add(Handler(object, member));
    }
    template<class Function>
    void add(const Listener& owner, Function function) {
        add(Handler(owner, std::move(function)));
    }

    template<class Function>
    [[nodiscard]] Subscription subscribe(Function function) {
        Subscription subscription;
        add(Handler(subscription._life, std::move(function)));
        return subscription;
    }

    /// Removes the last equal handler; one that is absent is ignored.
    void remove(const Handler& handler) {
        if (!_handlers) return;
        auto& handlers = writable();
        auto found = std::ranges::find(handlers | std::views::reverse, handler);
        if (found != handlers.rend()) handlers.erase(std::next(found).base());
    }
    template<class T, class Member>
    void remove(T* object, Member member) {
        remove(Handler(object, member));
    }

    void clear() { _handlers.reset(); }

    bool contains(const Handler& handler) const { return _handlers && std::ranges::count(*_handlers, handler) > 0; }

    bool empty() const { return !_handlers || std::ranges::all_of(*_handlers, &Handler::over); }

    void operator()(Args... args) const {
        if (!_handlers) return;
        const auto handlers = _handlers;
        for (const Handler& handler : *handlers)
            if (!handler.over()) handler(args...);
    }

private:
    using Handlers = std::vector<Handler>;

    /// The list of handlers, which is copied first when a call is walking it.
    Handlers& writable() {
        if (!_handlers)
            _handlers = std::make_shared<Handlers>();
        else if (_handlers.use_count() > 1)
            _handlers = std::make_shared<Handlers>(*_handlers);
        return *_handlers;
    }

    std::shared_ptr<Handlers> _handlers;
};

}
