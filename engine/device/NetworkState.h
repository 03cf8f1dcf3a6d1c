#pragma once

namespace Quillmere {

/// Whether the device has a network at all.
class NetworkState {
public:
    /// A program that needs no network counts as connected.
    explicit NetworkState(bool isNeeded = true);
    virtual ~NetworkState() = default;

    /// True as well where nobody can tell.
    virtual bool isConnected() const;
};

}
