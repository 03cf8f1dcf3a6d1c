#pragma once

#include "engine/routines/Task.h"

#include <QElapsedTimer>

namespace Quillmere {

/// Lets the main thread go on until the task is done, and gives its value. Throws its error, or when it takes too long.
template<class T>
typename Task<T>::Value resultOf(const Task<T>& task) {
    QElapsedTimer time;
    time.start();
    while (!task.isDone()) {
        if (time.elapsed() > 60'000) throw std::runtime_error("The task does not end.");
        QCoreApplication::processEvents(QEventLoop::AllEvents, 20);
    }
    return task.result();
}

}
