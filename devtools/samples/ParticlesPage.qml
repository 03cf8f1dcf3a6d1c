import QtQuick
import Fernhallow
import Fernhallow.Devtools

DevPage {
    title: "Particles"

    DevButton {
        text: "Spawn twenty"
        onClicked: spawner.spawn(Qt.point(120, sky.height - 120), Qt.point(sky.width - 40, 40), 20)
    }

    aside: Rectangle {
        id: sky

        anchors.fill: parent
        radius: Theme.innerCorner
        color: Theme.sky

        ParticleSpawner { id: spawner; onEmitted: (from, to) => particle.createObject(sky, { from, to }) }
        Component {
            id: particle

            Icon {
                id: spark

                property point from
                property point to
                property real way: 0

                x: from.x + (to.x - from.x) * way - size / 2
                y: from.y + (to.y - from.y) * way - size / 2
                name: "money"
                size: 32

                NumberAnimation on way { to: 1; duration: 1000 * spawner.duration; onFinished: spark.destroy() }
            }
        }
    }
}
