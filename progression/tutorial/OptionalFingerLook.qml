import Fernhallow

/// A step that shows what to press, and can be closed, because the item that it asks for may be spent or out of reach.
TutorialFingerLook {
    optional: true
}
