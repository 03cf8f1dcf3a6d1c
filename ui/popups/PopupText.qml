import QtQuick
import Fernhallow

/// The text of a popup. Its lines have about equal length, so that no word stands alone in the last one, unless the
/// text contains line breaks.
BodyText {
    id: message

    readonly property real room: parent ? parent.width : 0
    readonly property real length: text.includes("\n") ? 0 : whole.advanceWidth
    /// Words that don't fit leave gaps, so an almost full line takes one more.
    readonly property int lines: length > room ? Math.ceil(length / Math.max(1, room) + 0.08) : 1

    x: (room - width) / 2
    width: lines > 1 ? Math.min(room, length / lines + 4 * font.pixelSize) : room
    horizontalAlignment: Text.AlignHCenter
    wrapMode: Text.Wrap
    lineHeight: 1.1

    TextMetrics { id: whole; font: message.font; text: message.text }
}
