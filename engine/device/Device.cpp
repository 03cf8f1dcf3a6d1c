#include "engine/device/Device.h"

#include "engine/device/Log.h"
#include "engine/storage/Preferences.h"

#include <QCoreApplication>
#include <QDesktopServices>
#include <QSysInfo>
#include <QTimer>
#include <QUrl>
#include <QUuid>

namespace Quillmere {

namespace {

#if defined(Q_OS_ANDROID) || defined(Q_OS_IOS)
constexpr bool IsHandheld = true;
#else
constexpr bool IsHandheld = false;
#endif

QString installationIdIn(Preferences& preferences) {
    const QString key = "DEVICE_ID";
    if (!preferences.has(key)) {
        preferences.write(key, QUuid::createUuid().toString(QUuid::WithoutBraces));
        preferences.save();
    }
    return preferences.read(key);
}

}

Device::Device(Preferences& preferences)
    : isHandheld(IsHandheld),
      // The system's own locale names the language of its formats, which may be another one.
      language(QLocale::system().uiLanguages().value(0)),
      name(QSysInfo::machineHostName()),
      system(QSysInfo::prettyProductName()),
      installationId(installationIdIn(preferences)) {}

void Device::quit() const { QTimer::singleShot(0, qApp, &QCoreApplication::quit); }

bool Device::openLink(const QString& address) const {
    const QUrl url(address, QUrl::StrictMode);
    if (url.isValid() && LinkSchemes.contains(url.scheme())) return QDesktopServices::openUrl(url);
    // The address itself is not logged, since it may hold private data.
    Log::warning(QString("A link of the kind \"%1\" is not opened").arg(url.scheme()));
    return false;
}

}
