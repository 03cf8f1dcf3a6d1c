#pragma once

#include "engine/routines/Task.h"
#include "engine/testing/ComesTrue.h"

namespace Quillmere {

/// Lets the main thread go on until the task is done, and gives its value. Throws its error, or when it takes too long.
template<class T>
typename Task<T>::Value resultOf(const Task<T>& task) {
    if (!comesTrue([&task] { return task.isDone(); })) throw std::runtime_error("The task does not end.");
    return task.result();
}

}
