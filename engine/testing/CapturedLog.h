#pragma once

#include <QLoggingCategory>
#include <mutex>
#include <string>
#include <utility>
#include <vector>

namespace Quillmere {

/// Collects what is logged while it lives: each line is "info: ", "warning: " or "error: " and the message. Qt's own
/// messages are printed as usual. While there is a second object, the first collects nothing.
class CapturedLog {
public:
    CapturedLog() : _outer(std::exchange(_current, this)) {
        if (!_outer) _printer = qInstallMessageHandler(take);
    }
    ~CapturedLog() {
        if (!_outer) qInstallMessageHandler(_printer);
        const std::scoped_lock lock(_mutex);
        _current = _outer;
    }
    CapturedLog(const CapturedLog&) = delete;

    std::vector<std::string> lines;

private:
    static void take(QtMsgType level, const QMessageLogContext& context, const QString& message) {
        const std::string_view category = context.category ? context.category : "";
        if (category.starts_with("qt.")) return _printer(level, context, message);
        const char* name = level == QtWarningMsg ? "warning: " : level == QtCriticalMsg ? "error: " : "info: ";
        const std::scoped_lock lock(_mutex);
        if (_current) _current->lines.push_back(name + message.toStdString());
    }

    static inline CapturedLog* _current = nullptr;
    static inline QtMessageHandler _printer = nullptr;
    static inline std::mutex _mutex;

    CapturedLog* const _outer;
};

}
