import Fernhallow
import Fernhallow.Devtools

/// A second loading screen, so that `Loading` has a choice.
MeadowLoadingScreen {
    color: Theme.roofs[2]
    icon: "moon"
}
