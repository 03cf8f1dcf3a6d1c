#include "engine/testing/SilentFaults.h"

#include <algorithm>
#include <utility>

namespace Quillmere {

namespace {

/// The game's own warnings tell of mishaps that it has handled. A machine without sound or a desktop says so, too.
/// Messages for developers tell of mistakes in the code, whatever their level.
bool isFault(QtMsgType level, std::string_view category, const QString& message) {
    if (message.contains("[DevDebug]")) return true;
    if (level != QtWarningMsg) return level == QtCriticalMsg;
    const bool isOfMachine = category.starts_with("qt.multimedia") || category.starts_with("qt.qpa") ||
                             message.startsWith("PulseAudio") || message.startsWith("QStandardPaths");
    return category != "game" && !isOfMachine;
}

}

SilentFaults::SilentFaults() : _outer(std::exchange(_current, this)) {
    if (!_outer) _printer = qInstallMessageHandler(take);
}

SilentFaults::~SilentFaults() {
    if (!_outer) qInstallMessageHandler(_printer);
    const std::scoped_lock lock(_mutex);
    _current = _outer;
}

QStringList SilentFaults::unexpected() const {
    const std::scoped_lock lock(_mutex);
    QStringList faults = _faults;
    faults.removeIf([this](const QString& fault) {
        return std::ranges::any_of(_expected, [&](const QString& text) { return fault.contains(text); });
    });
    faults.removeDuplicates();
    return faults;
}

void SilentFaults::take(QtMsgType level, const QMessageLogContext& context, const QString& message) {
    _printer(level, context, message);
    const std::scoped_lock lock(_mutex);
    if (_current && isFault(level, context.category ? context.category : "", message)) _current->_faults << message;
}

}
