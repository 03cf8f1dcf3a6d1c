#pragma once

#include <cstdint>
#include <utility>

namespace Quillmere {

/// Tells handlers, which may outlive their listener, whether it still exists. Shared, main thread only.
class Life {
public:
    Life() : _shared(new Shared) {}
    Life(const Life& other) : _shared(other._shared) { ++_shared->holders; }
    Life(Life&& other) noexcept : _shared(std::exchange(other._shared, nullptr)) {}
    Life& operator=(Life other) noexcept {
        std::swap(_shared, other._shared);
        return *this;
    }
    ~Life() {
        if (_shared && --_shared->holders == 0) delete _shared;
    }

    bool over() const { return _shared->over; }
    void end() { _shared->over = true; }

    bool operator==(const Life&) const = default;

private:
    struct Shared {
        std::uint32_t holders = 1;
        bool over = false;
    };
    Shared* _shared;
};

/// The base of every listener to events. Its subscriptions end with it.
class Listener {
public:
    Listener() = default;
    Listener(const Listener&) {}
    Listener& operator=(const Listener&) { return *this; }

    const Life& life() const { return _life; }

protected:
    ~Listener() { _life.end(); }

    /// Ends all subscriptions now, for an object that is finished before it is destroyed.
    void stopListening() {
        _life.end();
        _life = Life();
    }

private:
    Life _life;
};

}
