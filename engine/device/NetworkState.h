#pragma once

namespace Quillmere {

/// Whether the device has a network at all.
class NetworkState {
public:
    /// A program that needs no network counts as connected.
    explicit NetworkState(bool isNeeded = true);
    virtual ~NetworkState() = default;

    /// Also true on systems that do not tell.
    virtual bool isConnected() const;

private:
    bool _isNeeded;
};

}
