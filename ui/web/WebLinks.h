#pragma once

#include "ui/popups/PopupViewModel.h"

#include <QUrl>

namespace Quillmere {

/// Completes the addresses that content names, and opens them outside the game.
class WebLinks : public Listener {
public:
    struct Settings {
        QString gameServerUrl;
    };

    WebLinks(const Settings& settings, Container& container);

    /// The complete address. One without a host, even an empty one, belongs to the game's server.
    QString resolve(const QString& address) const;
    /// Opens the address in the system's browser or store. Without a browser, a popup shows the address.
    void open(const QString& address) const;

    static bool isWebPage(const QUrl& url);

private:
    void showAddress(const QUrl& url) const;

    const Settings& _settings;
    Container& _container;
};

/// Shows the address of a page that could not be opened.
class WebAddressPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString address MEMBER _address NOTIFY constructed)
public:
    void Construct(const QUrl& address);

    Q_INVOKABLE void copy();

signals:
    void constructed();

protected:
    INJECT(WebAddressPopup)

private:
    QString _address;
};

}
