#pragma once

#include "core/observable/Observable.h"
#include "engine/scene/Ref.h"

#include <QVector2D>

namespace Quillmere {

class Camera;
class Colliders;
class Frames;
class Input;
class ScreenPositionsRepository;

/// What finger or mouse do in a view of the world, whichever the device has. Recognises taps on its objects.
class InputHandler : public ObservableObject, public Listener {
public:
    struct ObservableOptions {
        static inline const QString SelectionPointerDownPosition = QStringLiteral("singlePointerDownPos");
        static inline const QString SelectionPointerUpPosition = QStringLiteral("singlePointerUpPos");
        static inline const QString SinglePointerDelta = QStringLiteral("singlePointerDelta");
        static inline const QString ObjectSelected = QStringLiteral("objectSelected");
    };
    struct Settings {
        float SinglePointerMaximalSelectionTime = 0.25f; ///< seconds between down and up
        float SinglePointerMaximalSelectionDistance = 5; ///< pixels on the way
    };
    /// What every handler of input works with.
    struct Services {
        Services(Frames& frames, Input& input, Camera& camera, Colliders& colliders,
                 ScreenPositionsRepository& screenPositions)
            : frames(frames), input(input), camera(camera), colliders(colliders), screenPositions(screenPositions) {}

        const Frames& frames;
        const Input& input;
        const Camera& camera;
        const Colliders& colliders;
        ScreenPositionsRepository& screenPositions;
    };

    Observable<QVector2D> SelectionPointerDownPosition{this, ObservableOptions::SelectionPointerDownPosition};
    Observable<QVector2D> SelectionPointerUpPosition{this, ObservableOptions::SelectionPointerUpPosition};
    Observable<QVector2D> SinglePointerDelta{this, ObservableOptions::SinglePointerDelta};

    QVector2D SinglePointerPosition() const { return _singlePointerPosition; }
    bool PointerOverUI() const { return _pointerOverUI; }

    /// The object that was tapped last, if it still exists.
    QObject* SelectedSceneObject() const { return _selectedObject.get(); }
    /// Tells it also when it is the same again.
    void SelectSceneObject(QObject* object);

protected:
    InputHandler(const Settings& settings, const Services& services);

    const Input& input() const { return _services.input; }
    double frameSeconds() const;

    /// A click counts also when it is exactly where the last one was.
    void pointerDown(QVector2D position);
    void pointerUp(QVector2D position);
    void onSinglePointerPositionChange(QVector2D position);
    void rememberPointerPosition(QVector2D position);
    void checkSelectionTime();

private:
    void checkPointerDownPosition();
    void checkPointerUpPosition();
    void checkPointerDelta();
    void checkSelectionStillValid();
    QObject* objectAt(QVector2D position) const;

    const Settings _settings;
    const Services _services;
    QVector2D _singlePointerPosition;
    bool _pointerOverUI = false;

    bool _checkSelection = false;
    float _currentSelectionCheckTimer = 0;
    float _currentSelectionCheckDistance = 0;
    quint64 _frameOfPointerDown = 0;
    Ref<QObject> _objectToCheckSelection;
    Ref<QObject> _selectedObject;
};

}
