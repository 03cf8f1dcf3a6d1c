import QtQuick
import Fernhallow

/// The footprint of a very large animal that walked along x.
Group {
    Slab { at: "0,0.1,0"; points: [-1.3, 0, -0.8, -1, 0.5, -1.1, 1, 0, 0.5, 1.1, -0.8, 1]; color: Theme.soil }
    Repeated {
        at: "1.5,0.1,-1"; count: 3; step: "0.1,0,1"
        Slab { points: [-0.4, 0, 0.1, -0.36, 1, 0, 0.1, 0.36]; color: Theme.soil }
    }
}
