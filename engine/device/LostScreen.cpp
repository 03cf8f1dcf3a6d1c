#include "engine/device/LostScreen.h"

#include <QGuiApplication>
#include <QLibrary>

namespace Quillmere {

void leaveLostScreenToMainThread() {
    const auto* x11 = qGuiApp->nativeInterface<QNativeInterface::QX11Application>();
    if (!x11 || !x11->display()) return;
    QLibrary library("X11", 6);
    const auto setHandler = reinterpret_cast<void (*)(int (*)(Display*))>(library.resolve("XSetIOErrorHandler"));
    // New in version 1.7. Without it the process ends when the first handler has returned.
    const auto setExitHandler = reinterpret_cast<void (*)(Display*, void (*)(Display*, void*), void*)>(
        library.resolve("XSetIOErrorExitHandler"));
    if (!setHandler || !setExitHandler) return;
    setHandler([](Display*) { return 0; });
    setExitHandler(
        x11->display(), [](Display*, void*) {}, nullptr);
}

}
