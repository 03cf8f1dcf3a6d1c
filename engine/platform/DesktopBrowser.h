#pragma once

#include "engine/events/Event.h"

#include <QObject>
#include <QUrl>

namespace Quillmere {

/// Opens links with the desktop's own program. Qt does that too, but does not notice when there is none.
class DesktopBrowser : public QObject {
    Q_OBJECT
public:
    DesktopBrowser();
    ~DesktopBrowser() override;

    Q_INVOKABLE void open(const QUrl& url);

    Event<const QUrl&> OnFailed;
};

}
