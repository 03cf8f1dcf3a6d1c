#pragma once

#include "engine/events/Event.h"

#include <QString>
#include <optional>
#include <vector>

namespace Quillmere {

class Members;

/// Something about the game that is true or not, such as "the first town has level 8".
/// It costs nothing until somebody listens to it or asks for its value. Then it watches the game, until it
/// notices that the last listener is gone.
class Condition : public Listener {
public:
    Condition() = default;
    Condition(const Condition&) = delete;
    virtual ~Condition() = default;

    bool ConditionFulfilled();

    /// The listener is called after every change, and reads the new value itself.
    template<class T, class Member>
    void subscribe(T* listener, Member member) {
        _changed.add(listener, member);
        activate();
    }
    template<class T, class Member>
    void unsubscribe(T* listener, Member member) {
        _changed.remove(listener, member);
    }
    template<class Function>
    [[nodiscard]] Subscription subscribe(Function function) {
        Subscription subscription = _changed.subscribe(std::move(function));
        activate();
        return subscription;
    }

    struct TownGoal {
        QString town;
        int level;
    };
    /// For those that wait for a town to reach a level, so that a lock can say when it opens.
    virtual std::optional<TownGoal> townGoal() const { return std::nullopt; }

    /// What designers set of this kind.
    void describe(Members&) {}

protected:
    /// Starts to watch the game, and takes the value from it where that is possible.
    virtual void Activate() = 0;

    void watch(Subscription subscription) { _watched.push_back(std::move(subscription)); }
    void SetConditionFulfilled(bool fulfilled);
    /// For what happens, but does not last: listeners hear that it is true, and at once that it is not.
    void pulse() { SetConditionFulfilled(true), SetConditionFulfilled(false); }

private:
    void activate();
    void deactivate();
    bool isAbandoned() const { return _hadListeners && _changed.empty(); }

    Event<> _changed;
    std::vector<Subscription> _watched;
    bool _fulfilled = false;
    bool _active = false;
    bool _hadListeners = false;
};

}
