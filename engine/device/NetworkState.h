#pragma once

namespace Quillmere {

/// Whether the device has a network at all.
class NetworkState {
public:
    NetworkState();
    virtual ~NetworkState() = default;

    /// True as well where nobody can tell.
    virtual bool isConnected() const;
};

}
