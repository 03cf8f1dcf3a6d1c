#pragma once

#include "core/observable/ObservableSceneBehaviour.h"

namespace Quillmere {

class OrientationStateChecker;

class RestartButton : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    Q_INVOKABLE void restart();

protected:
    INJECT(RestartButton)
};

/// Loads scenes on top of the open ones, or in their place.
class GeneralSceneLoaderButton : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// Values of GeneralSceneName.
    Q_PROPERTY(QList<int> sceneNames MEMBER _sceneNames)
    Q_PROPERTY(bool loadAdditionaly MEMBER _loadAdditionaly)
public:
    Q_INVOKABLE void navigateToScene();

protected:
    INJECT(GeneralSceneLoaderButton)

private:
    QList<int> _sceneNames;
    bool _loadAdditionaly = true;
};

/// Observes itself, and counts how often it was notified.
class ObservedSample : public ObservableSceneBehaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int notifications MEMBER _notifications NOTIFY notified)
public:
    Q_INVOKABLE void observe() { AddObserver(Pressed, this, &ObservedSample::count); }
    Q_INVOKABLE void stopObserving() { RequestObserverRemoval(Pressed, this, &ObservedSample::count); }
    Q_INVOKABLE void press() { notifyObservers(Pressed); }

signals:
    void notified();

protected:
    INJECT(ObservedSample)
    void initObserverOptions() override { AddObservableOption(Pressed); }

private:
    static inline const QString Pressed = QStringLiteral("Pressed");

    void count();

    int _notifications = 0;
};

/// Saves the game silently when its look appears.
class SaveOnLoad : public Component {
    Q_OBJECT
    QML_ELEMENT
protected:
    INJECT(SaveOnLoad)
    void started() override;
};

/// Tells the size of the screen, and whether that makes it a tablet.
class ScreenSizeChecker : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString text MEMBER _text NOTIFY textChanged)
public:
    void Construct(OrientationStateChecker& screen) { _screen = &screen; }

signals:
    void textChanged();

protected:
    INJECT(ScreenSizeChecker)
    void started() override;

private:
    void show();

    OrientationStateChecker* _screen = nullptr;
    QString _text;
};

}
