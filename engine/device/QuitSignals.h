#pragma once

#include <QSocketNotifier>

namespace Quillmere {

/// While it lives, SIGTERM, SIGINT and SIGHUP end the main loop in the ordinary way, so that the program saves.
class QuitSignals {
public:
    QuitSignals();
    ~QuitSignals();

private:
    QSocketNotifier _notifier{QSocketNotifier::Read};
};

}
