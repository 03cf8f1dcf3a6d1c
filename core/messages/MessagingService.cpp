/*
 * Builds and throws the errors for mismatched argument types. The templates in the header find the
 * mismatch and call in here, so the text handling stays out of them.
 */
#include "core/messages/MessagingService.h"

#include <QString>
#include <boost/core/demangle.hpp>

namespace Quillmere {

// refuseListener fills in the key, the present signature and the given one, in this order.
const char* const MessagingService::Adding =
    "Attempting to add listener with inconsistent signature for event type %1. "
    "Current listeners have type %2 and listener being added has type %3";
const char* const MessagingService::Removing =
    "Attempting to remove listener with inconsistent signature for event type %1."
    "Current listeners have type %2 and listener being removed has type %3";

void MessagingService::refuseListener(const char* purpose, Key key, const std::type_info& current,
                                      const std::type_info& given) {
    const auto name = [](const std::type_info& type) {
        // type.name() may be a mangled symbol; demangling makes it readable.
        return QString::fromStdString(boost::core::demangle(type.name()));
    };
    // A string_view need not end in a zero, so its length is passed along.
    const QString keyName = QString::fromLatin1(key.name.data(), key.name.size());
    // One arg() call with all three texts replaces them in a single pass, so a percent sign inside
    // a name is left alone.
    throw ListenerException(QString(purpose).arg(keyName, name(current), name(given)).toStdString());
}

void MessagingService::refuseBroadcast(Key key) {
    throw BroadcastException("Broadcasting message \"" + std::string(key.name) +
                             "\" but listeners have a different signature than the broadcaster.");
}

}
