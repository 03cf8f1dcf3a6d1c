#pragma once

#include <QDebug>

#include <exception>

namespace Quillmere {

/// Runs one callback; an exception that escapes it is logged and ends only this callback.
template<class Function>
void guarded(Function&& function) noexcept {
    try {
        function();
    } catch (const std::exception& error) {
        qCritical("%s", error.what());
    } catch (...) {
        qCritical("A callback ended with an unknown exception.");
    }
}

}
