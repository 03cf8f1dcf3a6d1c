#pragma once

#include "engine/events/Listener.h"

#include <array>
#include <concepts>
#include <cstring>
#include <functional>
#include <memory>

namespace Quillmere {

/// An object and one of its member functions: callable, and comparable with others.
template<class... Args>
class Delegate {
public:
    template<std::derived_from<Listener> T, class Base, class Function>
    requires std::derived_from<T, Base> && std::invocable<Function Base::*, T*, Args...>
    Delegate(T* object, Function Base::*member)
        : Delegate(object->life(), static_cast<Base*>(const_cast<std::remove_const_t<T>*>(object)), member) {}

    /// A function that is called as long as the owner lives. It equals only copies of itself.
    template<class Function>
    requires std::invocable<Function&, Args...> Delegate(const Listener& owner, Function function)
        : Delegate(owner.life(), std::move(function)) {}

    template<class Function>
    requires std::invocable<Function&, Args...> Delegate(Life life, Function function)
        : _life(std::move(life)),
          _function(std::make_shared<Function>(std::move(function))),
          _object(_function.get()),
          _call([](const Delegate& self, Args... args) { (*static_cast<Function*>(self._object))(args...); }) {}

    void operator()(Args... args) const { _call(*this, args...); }

    bool over() const { return _life.over(); }

    bool operator==(const Delegate& other) const {
        return _object == other._object && _call == other._call && _member == other._member && _life == other._life;
    }

private:
    // Member pointers of one class with several bases take two words.
    using MemberBytes = std::array<std::byte, 2 * sizeof(void*)>;

    template<class T, class Member>
    Delegate(Life life, T* object, Member member)
        : _life(std::move(life)), _object(object), _call([](const Delegate& self, Args... args) {
              Member target;
              std::memcpy(&target, &self._member, sizeof target);
              (static_cast<T*>(self._object)->*target)(args...);
          }) {
        static_assert(sizeof member <= sizeof _member);
        std::memcpy(&_member, &member, sizeof member);
    }

    Life _life;
    std::shared_ptr<void> _function;
    void* _object;
    void (*_call)(const Delegate&, Args...);
    MemberBytes _member{};
};

}
