import QtQuick
import QtQuick3D
import Fernhallow

/// A worker who comes to town, walks to where he is needed and goes in.
Person {
    id: newcomer

    property alias path: view.path

    look: 3
    position: view.position
    eulerRotation: view.eulerRotation
    walking: view.walk
    pace: view.pace

    WorkerNPCViewModel {
        id: view

        onSpawn: arrival.restart()
        onRemove: departure.restart()
    }
    Vector3dAnimation {
        id: arrival

        target: newcomer; property: "scale"
        from: "0,0,0"; to: "1.3,1.3,1.3"
        duration: Theme.calm
        easing.type: Easing.OutBack
    }
    Vector3dAnimation {
        id: departure

        target: newcomer; property: "scale"
        to: "0,0,0"
        duration: Theme.calm
        onFinished: view.removeAnimationFinished()
    }
}
