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

/// The pointer in a view of the world, which both mouse and fingers move. It recognises taps on the objects of the
/// world.
class InputHandler : public ObservableObject {
public:
    struct ObservableOptions {
        static inline const QString SelectionPointerDownPosition = QStringLiteral("singlePointerDownPos");
        static inline const QString SelectionPointerUpPosition = QStringLiteral("singlePointerUpPos");
        static inline const QString SinglePointerDelta = QStringLiteral("singlePointerDelta");
        static inline const QString ObjectSelected = QStringLiteral("objectSelected");
    };
    struct Settings {
        float SinglePointerMaximalSelectionTime = 0.25f; ///< seconds between down and up
        float SinglePointerMaximalSelectionDistance = 5; ///< pixels that the pointer may move between down and up
    };

    InputHandler(const Settings& settings, const Frames& frames, const Input& input, const Camera& camera,
                 const Colliders& colliders, ScreenPositionsRepository& screenPositions);

    Observable<QVector2D> SelectionPointerDownPosition{this, ObservableOptions::SelectionPointerDownPosition};
    Observable<QVector2D> SelectionPointerUpPosition{this, ObservableOptions::SelectionPointerUpPosition};
    Observable<QVector2D> SinglePointerDelta{this, ObservableOptions::SinglePointerDelta};

    QVector2D SinglePointerPosition() const { return _singlePointerPosition; }
    bool PointerOverUI() const { return _pointerOverUI; }

    /// The object that was tapped last, if it still exists.
    QObject* SelectedSceneObject() const { return _selectedObject.get(); }
    /// Selects an object, and notifies the observers even if it is the same one again.
    void SelectSceneObject(QObject* object);

    /// Begins a tap. Notifies the observers even if it is exactly where the last one was.
    void PointerDown(QVector2D position);
    void PointerUp(QVector2D position);
    void MovePointer(QVector2D delta);
    /// Ends the recognition of a tap, because the gesture has become a drag or zoom.
    void CancelTap() { _checkSelection = false; }
    /// Counts the duration of a tap, once a frame. Only the mouse calls this, for a finger may rest before a tap ends.
    void Tick();

    void onSinglePointerPositionChange(QVector2D position);
    /// Stores the pointer's position for effects that appear there.
    void RememberPointerPosition(QVector2D position);

private:
    QObject* objectAt(QVector2D position) const;

    const Settings _settings;
    const Frames& _frames;
    const Input& _input;
    const Camera& _camera;
    const Colliders& _colliders;
    ScreenPositionsRepository& _screenPositions;

    QVector2D _singlePointerPosition;
    bool _pointerOverUI = false;

    bool _checkSelection = false;
    float _currentSelectionCheckTimer = 0;
    float _currentSelectionCheckDistance = 0;
    quint64 _frameOfPointerDown = 0;
    double _timeOfTap = -1; ///< in seconds since the start
    Ref<QObject> _objectToCheckSelection;
    Ref<QObject> _selectedObject;
};

}
