#include "engine/device/QuitSignals.h"

#include <QCoreApplication>
#include <cerrno>
#include <csignal>
#include <fcntl.h>
#include <unistd.h>

namespace Quillmere {

namespace {

/// Few functions are safe in a signal handler, so it only writes to this pipe, which wakes the main loop.
int signalPipe[2] = {-1, -1};

void passOn(int) {
    const int formerError = errno;
    [[maybe_unused]] const auto written = ::write(signalPipe[1], "q", 1);
    errno = formerError;
}

void handleQuitSignals(void (*handler)(int)) {
    for (const int number : {SIGTERM, SIGINT, SIGHUP})
        // A program that was started under nohup goes on ignoring SIGHUP.
        if (std::signal(number, handler) == SIG_IGN && number == SIGHUP) std::signal(number, SIG_IGN);
}

}

QuitSignals::QuitSignals() {
    if (::pipe2(signalPipe, O_CLOEXEC | O_NONBLOCK) != 0) return;
    _notifier.setSocket(signalPipe[0]);
    _notifier.setEnabled(true);
    QObject::connect(&_notifier, &QSocketNotifier::activated, [this] {
        _notifier.setEnabled(false);
        QCoreApplication::quit();
    });
    handleQuitSignals(passOn);
}

QuitSignals::~QuitSignals() {
    handleQuitSignals(SIG_DFL);
    _notifier.setEnabled(false);
    for (const int end : signalPipe)
        ::close(end);
}

}
