/*
 * Takes over the link schemes of QDesktopServices and passes each link to a process of its own,
 * whose exit code decides whether OnFailed is raised.
 */
#include "engine/platform/DesktopBrowser.h"

#include "engine/device/Device.h"

#include <QDesktopServices>
#include <QElapsedTimer>
#include <QProcess>
#include <QStandardPaths>

namespace Quillmere {

namespace {

const QString opener = "xdg-open";

}

DesktopBrowser::DesktopBrowser() {
    // Without the program no handler is set, and Qt goes on opening links in its own way.
    if (QStandardPaths::findExecutable(opener).isEmpty()) return;
    for (const QString& scheme : Device::LinkSchemes)
        QDesktopServices::setUrlHandler(scheme, this, "open");
}

DesktopBrowser::~DesktopBrowser() {
    for (const QString& scheme : Device::LinkSchemes)
        QDesktopServices::unsetUrlHandler(scheme);
}

void DesktopBrowser::open(const QUrl& url) {
    // On some desktops this process runs as long as the browser. It has no owner, because destroying it would close the
    // browser.
    auto* process = new QProcess;
    process->setStandardInputFile(QProcess::nullDevice());
    process->setStandardOutputFile(QProcess::nullDevice());
    process->setStandardErrorFile(QProcess::nullDevice());
    QElapsedTimer time;
    time.start();
    connect(process, &QProcess::finished, this, [this, url, time](int exitCode) {
        // Exit code 3 after one second is a failure. After 30 seconds it is not, since the program
        // may have been the browser itself.
        const bool neverOpened = exitCode != 0 && !time.hasExpired(20'000);
        if (neverOpened) OnFailed(url);
    });
    connect(process, &QProcess::finished, process, &QObject::deleteLater);
    process->start(opener, {url.toString(QUrl::FullyEncoded)});
}

}
