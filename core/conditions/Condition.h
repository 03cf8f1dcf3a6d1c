#pragma once

#include "engine/events/Event.h"

#include <QString>
#include <optional>
#include <vector>

namespace Quillmere {

class Members;

/// A statement about the game that is true or false, such as "the first town has level 8". It watches the game from the
/// first subscription or query on, until it notices that the last listener is gone.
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
        beginWatching();
    }
    template<class T, class Member>
    void unsubscribe(T* listener, Member member) {
        _changed.remove(listener, member);
    }
    template<class Function>
    [[nodiscard]] Subscription subscribe(Function function) {
        Subscription subscription = _changed.subscribe(std::move(function));
        beginWatching();
        return subscription;
    }

    struct TownGoal {
        QString town;
        int level;
    };
    /// The town and level that this condition waits for, if it waits for one, so that a lock can say when it opens.
    virtual std::optional<TownGoal> townGoal() const { return std::nullopt; }

    /// The members that content sets for this kind of condition.
    void describe(Members&) {}

protected:
    /// Starts to watch the game, and sets the current value where the game knows it.
    virtual void Activate() = 0;

    void watch(Subscription subscription) { _watched.push_back(std::move(subscription)); }
    void SetConditionFulfilled(bool fulfilled);
    /// Reports an event that has no duration: the condition becomes true and at once false again.
    void pulse() { SetConditionFulfilled(true), SetConditionFulfilled(false); }

private:
    void beginWatching();
    void endWatching();
    bool isAbandoned() const { return _hadListeners && _changed.empty(); }

    Event<> _changed;
    std::vector<Subscription> _watched;
    bool _fulfilled = false;
    bool _active = false;
    bool _hadListeners = false;
};

}
