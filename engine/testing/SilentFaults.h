#pragma once

#include <QStringList>

#include <mutex>

namespace Quillmere {

/// Collects, while it lives, what goes wrong without stopping the program: exceptions that end a callback, logged
/// errors, messages for developers, QML warnings and binding loops. All messages are still printed.
class SilentFaults {
public:
    SilentFaults();
    ~SilentFaults();
    SilentFaults(const SilentFaults&) = delete;

    /// Messages that contain this text are no faults.
    void expect(const QString& text) { _expected << text; }
    QStringList unexpected() const;

private:
    static void take(QtMsgType level, const QMessageLogContext& context, const QString& message);

    static inline SilentFaults* _current = nullptr;
    static inline QtMessageHandler _printer = nullptr;
    static inline std::mutex _mutex;
    SilentFaults* _outer;
    QStringList _faults;
    QStringList _expected;
};

}
