import QtQuick
import Fernhallow.Devtools

/// The cheats on a page, for games in which the side menu is still locked.
DevPage {
    title: "Cheats"

    CheatButtons {}
}
