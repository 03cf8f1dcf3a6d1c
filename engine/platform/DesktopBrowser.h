#pragma once

#include "engine/events/Event.h"

#include <QObject>
#include <QUrl>

namespace Quillmere {

/// Hands links to the program that the desktop has for them. Qt does that too, but never hears whether there is one.
class DesktopBrowser : public QObject {
    Q_OBJECT
public:
    DesktopBrowser();
    ~DesktopBrowser() override;

    Q_INVOKABLE void open(const QUrl& url);

    Event<const QUrl&> OnFailed;
};

}
