import QtQuick
import Fernhallow

/// Confetti falls over the town while the days are eventful.
Item {
    id: sky

    readonly property bool festive: timer.running

    onFestiveChanged: if (festive && !timer.settled) trumpet.play()

    SoundClipPlayer { id: trumpet; clip: "level-up"; playWhenEnabled: false }
    EventfulDaysTimer { id: timer; onExtended: trumpet.play() }

    Repeater {
        model: sky.festive ? 26 : 0

        Rectangle {
            id: paper

            required property int index
            property real fall: 0
            readonly property real start: index * 0.381966 % 1

            x: sky.width * start + 26 * Math.sin(6 * fall + index)
            y: -20 + (sky.height + 40) * fall
            width: 9 + index % 3 * 3
            height: 7
            radius: 2
            opacity: 0.85
            rotation: 500 * fall + index * 40
            color: [Theme.money, Theme.diamonds, Theme.workers, Theme.yes, Theme.warning][index % 5]

            SequentialAnimation on fall {
                PauseAnimation { duration: paper.index * 230 }
                NumberAnimation { from: 0; to: 1; duration: 5200 + paper.index % 4 * 700; loops: Animation.Infinite }
            }
        }
    }
}
