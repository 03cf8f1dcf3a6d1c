#pragma once

#include "engine/routines/Routine.h"
#include "state/features/OpenDonationsData.h"

namespace Quillmere {

class DataSaveHandler;
class SeasonBackend;

/// Brings donations to the backend so that each counts once or not at all, also when an answer is lost or the game ends
/// meanwhile.
class DonationProtocol {
public:
    DonationProtocol(OpenDonationsRepository& open, SeasonBackend& backend, DataSaveHandler& saver)
        : _open(open.Data()), _backend(backend), _saver(saver) {}

    /// Those that are not finished, from an earlier run of the game too.
    const std::vector<OpenDonation>& open() const { return _open.Donations; }

    /// Whether the backend accepted. The material must be taken before.
    Async<bool> send(OpenDonation donation);
    /// The same for a donation that the backend may have counted already.
    Async<bool> sendAgain(OpenDonation donation) { return askUntilKnown(std::move(donation), true); }
    /// The donation is booked or given back.
    void finish(const OpenDonation& donation);

private:
    Async<bool> askUntilKnown(OpenDonation donation, bool mayHaveCounted);

    OpenDonationsData& _open;
    SeasonBackend& _backend;
    DataSaveHandler& _saver;
};

}
