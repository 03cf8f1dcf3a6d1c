#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

/// Shows one of several loading screens, picked at random. Each has `shown`, `progress` and `progressText`.
class Loading : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// Bare names of looks.
    Q_PROPERTY(QStringList archetypes MEMBER _archetypes)
public:
    /// Shows a loading screen. Ignored while the last one is still open.
    void ShowLoadingScreen();
    /// From 0 to 1.
    void SetProgress(float progress);
    void HideLoadingScreen();

    /// Shows a screen that takes ten seconds.
    Q_INVOKABLE void demonstrate();

protected:
    INJECT(Loading)

private:
    Routine fillSlowly();

    QStringList _archetypes;
    Ref<QObject> _current;
    RoutineHandle _demonstration;
};

}
