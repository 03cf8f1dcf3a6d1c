#pragma once

#include "engine/routines/Routine.h"
#include "state/features/OpenDonationsData.h"

namespace Quillmere {

class DataSaveHandler;
class SeasonBackend;

/// Sends donations to the backend so that each is counted exactly once or not at all, even if an answer is lost or the
/// game ends.
class DonationProtocol {
public:
    DonationProtocol(OpenDonationsRepository& open, SeasonBackend& backend, DataSaveHandler& saver)
        : _open(open.Data()), _backend(backend), _saver(saver) {}

    /// The unfinished donations, including those of earlier runs of the game.
    const std::vector<OpenDonation>& open() const { return _open.Donations; }

    /// Sends a donation, and returns whether the backend has accepted it. The material must be taken before.
    Async<bool> send(OpenDonation donation);
    /// Repeats a donation that the backend may already have counted.
    Async<bool> sendAgain(OpenDonation donation) { return askUntilKnown(std::move(donation), true); }
    /// Call this when the donation has been booked or given back.
    void finish(const OpenDonation& donation);

private:
    Async<bool> askUntilKnown(OpenDonation donation, bool mayHaveCounted);

    OpenDonationsData& _open;
    SeasonBackend& _backend;
    DataSaveHandler& _saver;
};

}
