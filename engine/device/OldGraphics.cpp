#include "engine/device/OldGraphics.h"

#include <QOpenGLContext>

#ifdef Q_OS_LINUX
#include <unistd.h>
#endif

namespace Quillmere {

bool isGraphicsDriverTooOld() {
    const QString backend = qEnvironmentVariable("QSG_RHI_BACKEND", "opengl");
    // Qt makes this context together with the application object, for Qt WebEngine.
    const QOpenGLContext* context = QOpenGLContext::globalShareContext();
    return backend == "opengl" && context && context->isValid() && context->format().majorVersion() < 3;
}

void startAnewWithSoftwareRenderer([[maybe_unused]] char** arguments) {
#ifdef Q_OS_LINUX
    constexpr auto setting = "LIBGL_ALWAYS_SOFTWARE"; // of Mesa
    if (qEnvironmentVariableIsSet(setting)) return;
    qputenv(setting, "1");
    execv("/proc/self/exe", arguments);
#endif
}

}
