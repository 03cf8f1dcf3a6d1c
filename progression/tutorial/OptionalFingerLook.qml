import Fernhallow

/// A step that shows what to press, and can be closed. What it asks for may be spent or out of reach by now.
TutorialFingerLook {
    optional: true
}
