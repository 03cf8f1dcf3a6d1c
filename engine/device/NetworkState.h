#pragma once

namespace Quillmere {

/// Whether the device has a network at all.
class NetworkState {
public:
    /// Who needs no network is always connected.
    explicit NetworkState(bool isNeeded = true);
    virtual ~NetworkState() = default;

    /// True as well where nobody can tell.
    virtual bool isConnected() const;
};

}
