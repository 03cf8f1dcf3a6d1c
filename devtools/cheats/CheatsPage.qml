import QtQuick
import Fernhallow.Devtools

/// The cheats for who has no side menu yet.
DevPage {
    title: "Cheats"

    CheatButtons {}
}
