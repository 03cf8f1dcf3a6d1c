#include "engine/device/WebEngine.h"

#include <QCoreApplication>

#ifdef Q_OS_LINUX
#include <sched.h>
#include <sys/wait.h>
#include <unistd.h>
#endif

namespace Quillmere {

namespace {

/// On Linux the sandbox refuses to run as root and needs nested user namespaces, which containers and hardened systems
/// may forbid.
bool canStartSandbox() {
#ifdef Q_OS_LINUX
    if (geteuid() == 0) return false;
    const pid_t probe = fork();
    if (probe == 0) _exit(unshare(CLONE_NEWUSER) == 0 && unshare(CLONE_NEWPID | CLONE_NEWNET) == 0 ? 0 : 1);
    int status = 1;
    return probe > 0 && waitpid(probe, &status, 0) == probe && status == 0;
#else
    return true;
#endif
}

}

void prepareWebEngine() { QCoreApplication::setAttribute(Qt::AA_ShareOpenGLContexts); }

bool canStartWebEngine() {
    return QCoreApplication::testAttribute(Qt::AA_ShareOpenGLContexts) &&
           (qEnvironmentVariableIsSet("QTWEBENGINE_DISABLE_SANDBOX") || canStartSandbox());
}

}
