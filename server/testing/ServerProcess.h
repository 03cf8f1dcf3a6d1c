#pragma once

#include <QCoreApplication>
#include <QProcess>
#include <csignal>
#include <thread>

namespace Quillmere {

/// The game's server in a process of its own, which a test can kill.
class ServerProcess {
public:
    /// Starts a server on this folder, or else on the server's default one.
    explicit ServerProcess(const QString& folder = {}) {
        QStringList options{"--server", "--port", "0"};
        if (!folder.isEmpty()) options << "--folder" << folder;
        _process.start(QCoreApplication::applicationFilePath(), options);
        if (_process.waitForReadyRead()) port = _process.readAll().split(':').value(2).split(' ')[0].toUShort();
    }
    ~ServerProcess() {
        if (_killer.joinable()) _killer.join();
        _process.kill();
        _process.waitForFinished();
    }

    /// Kills the server after this delay, and returns at once.
    void killIn(std::chrono::microseconds delay) {
        _killer = std::jthread([id = pid_t(_process.processId()), delay] {
            std::this_thread::sleep_for(delay);
            ::kill(id, SIGKILL);
        });
    }

    quint16 port = 0;

private:
    QProcess _process;
    std::jthread _killer;
};

}
