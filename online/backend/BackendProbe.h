/*
 * Turns a time request into a yes or no: the returned time is ignored, and completing without an
 * exception is enough for a yes.
 */
#pragma once

#include "core/connectivity/Connection.h"
#include "online/account/BackendUser.h"
#include "online/backend/TimeBackend.h"

namespace Quillmere {

/// Asks the backend for its time to find out whether it answers.
class BackendProbe : public ServerProbe {
public:
    BackendProbe(const BackendUser& user, TimeBackend& time) : _user(user), _time(time) {}

    bool HasAccount() const override { return _user.IsInitialized(); }
    Async<bool> Answers() override {
        try {
            co_await _time.GetTime();
            co_return true;
        } catch (const RequestError&) {
            // Only a RequestError means no answer; other exceptions reach the awaiting caller.
            co_return false;
        }
    }

private:
    const BackendUser& _user;
    TimeBackend& _time;
};

}
