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

/// The pointer in a view of the world. Mouse and fingers move it, whichever the player used last. Recognises taps on
/// the objects of the world.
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
        float SinglePointerMaximalSelectionDistance = 5; ///< pixels on the way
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
    /// Tells it also when it is the same again.
    void SelectSceneObject(QObject* object);

    /// A tap begins. It counts also when it is exactly where the last one was.
    void PointerDown(QVector2D position);
    void PointerUp(QVector2D position);
    void MovePointer(QVector2D delta);
    /// The pointer does something else than to tap.
    void CancelTap() { _checkSelection = false; }
    /// Lets the time of a tap run for one frame. A finger may rest as long as it likes, so only the mouse calls this.
    void Tick();

    void onSinglePointerPositionChange(QVector2D position);
    /// For what shall appear where the player points.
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
    Ref<QObject> _objectToCheckSelection;
    Ref<QObject> _selectedObject;
};

}
