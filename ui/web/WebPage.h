#pragma once

#include "engine/scene/Component.h"

#include <QUrlQuery>

namespace Quillmere {

class WebLinks;

/// One page in the embedded web view. It decides where the view may go, and is the bridge to the page's script.
class WebPage : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QUrl address MEMBER _address NOTIFY constructed)
    Q_PROPERTY(QString titleKey MEMBER _titleKey NOTIFY constructed)
    Q_PROPERTY(bool bridged MEMBER _bridged NOTIFY constructed)
    Q_PROPERTY(bool failed MEMBER _failed NOTIFY failedChanged)
public:
    struct Settings {
        QUrl address;
        QString titleKey = {};
        /// Whether the page can send messages to the game, by navigating to "/bridge/Name?arguments" on its own server.
        /// Such a page fills the screen and never leaves its address: its links open outside the game.
        bool bridged = false;
    };

    Event<const QString&, const QUrlQuery&> OnMessage;
    Event<const QUrl&> OnLoadBegin;
    /// With the error, which is empty after a success.
    Event<const QString&> OnLoadComplete;
    Event<const QString&> OnScriptFinished;
    Event<> OnClosed;

    void Construct(const Settings& settings, const WebLinks& links);

    /// Calls a function of the page's script with one text.
    void call(const char* function, const QString& argument);

    /// Returns whether the view may load this address. A refused one may be a message to the game, or open outside it.
    Q_INVOKABLE bool navigate(const QUrl& target, bool isMainFrame);
    Q_INVOKABLE void loadBegan(const QUrl& url) { OnLoadBegin(url); }
    Q_INVOKABLE void loadEnded(bool succeeded, const QString& error);
    Q_INVOKABLE void scriptFinished(const QString& result) { OnScriptFinished(result); }
    Q_INVOKABLE void close();

signals:
    void constructed();
    void failedChanged();
    void scriptWanted(const QString& script);

protected:
    INJECT(WebPage)

private:
    bool navigateBridged(const QUrl& target);

    const WebLinks* _links = nullptr;
    QUrl _address;
    QString _titleKey;
    bool _bridged = false;
    bool _failed = false;
};

}
