#pragma once

#include "engine/events/Event.h"

#include <QMetaEnum>
#include <concepts>
#include <map>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <typeinfo>

namespace Quillmere {

/// Carries messages between parts of the game that don't know each other. Senders and listeners of one key must use the
/// same argument types; anything else is a programming error. Copyable arguments arrive as constant references,
/// records, which can't be copied, as mutable ones.
class MessagingService {
public:
    struct ListenerException : std::logic_error {
        using std::logic_error::logic_error;
    };
    struct BroadcastException : std::logic_error {
        using std::logic_error::logic_error;
    };

    /// The name of a value of one of the key enumerations.
    struct Key {
        template<class Enum>
        requires std::is_enum_v<Enum> Key(Enum value)
            : name(QMetaEnum::fromType<Enum>().valueToKey(static_cast<int>(value))) {}

        std::string_view name;
    };

    template<class T, class Member>
    void AddListener(Key key, T* listener, Member member) {
        eventHeardBy(member, key, Adding).add(listener, member);
    }

    template<class T, class Member>
    void RemoveListener(Key key, T* listener, Member member) {
        eventHeardBy(member, key, Removing).remove(listener, member);
    }

    /// Listens until the handle ends.
    template<class Function>
    [[nodiscard]] Subscription subscribe(Key key, Function function) {
        return eventHeardBy(&Function::operator(), key, Adding).subscribe(std::move(function));
    }

    template<class... Args>
    void Broadcast(Key key, Args&&... args) const {
        const auto found = _channels.find(key.name);
        if (found == _channels.end() || found->second->empty()) return;
        const auto* channel = dynamic_cast<const ChannelOf<std::remove_cvref_t<Args>...>*>(found->second.get());
        if (!channel) refuseBroadcast(key);
        channel->event(args...);
    }

private:
    struct Channel {
        virtual ~Channel() = default;
        virtual bool empty() const = 0;
        virtual const std::type_info& callback() const = 0;
    };

    template<class T>
    using Sent = std::conditional_t<std::copy_constructible<T>, const T&, T&>;

    template<class... Types>
    struct ChannelOf final : Channel {
        bool empty() const override { return event.empty(); }
        const std::type_info& callback() const override { return typeid(void(Sent<Types>...)); }

        Event<Sent<Types>...> event;
    };

    static const char* const Adding;
    static const char* const Removing;

    template<class T, class... Args>
    auto& eventHeardBy(void (T::*)(Args...), Key key, const char* purpose) {
        return channel<std::remove_cvref_t<Args>...>(key, purpose).event;
    }
    template<class T, class... Args>
    auto& eventHeardBy(void (T::*)(Args...) const, Key key, const char* purpose) {
        return channel<std::remove_cvref_t<Args>...>(key, purpose).event;
    }

    /// The channel of the key. A channel without listeners is replaced by one of the wanted types.
    template<class... Types>
    ChannelOf<Types...>& channel(Key key, const char* purpose) {
        auto& channel = _channels[std::string(key.name)];
        if (!channel || channel->empty()) channel = std::make_unique<ChannelOf<Types...>>();
        auto* wanted = dynamic_cast<ChannelOf<Types...>*>(channel.get());
        if (!wanted) refuseListener(purpose, key, channel->callback(), ChannelOf<Types...>().callback());
        return *wanted;
    }

    [[noreturn]] static void refuseListener(const char* purpose, Key key, const std::type_info& current,
                                            const std::type_info& given);
    [[noreturn]] static void refuseBroadcast(Key key);

    std::map<std::string, std::unique_ptr<Channel>, std::less<>> _channels;
};

}
