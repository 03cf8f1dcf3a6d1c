#include "events/wonders/model/DonationProtocol.h"

#include "online/seasons/SeasonBackend.h"
#include "state/saving/DataSaveHandler.h"

namespace Quillmere {

namespace {

/// Whether this error proves that the donation was not counted. For the first request any answer with an error proves
/// it. After a request without an answer, only the backend's refusal of the request itself does.
bool isRefused(const RequestError& error, bool mayHaveCounted) {
    if (dynamic_cast<const RequestDeclined*>(&error)) return true;
    const bool isAnswered = error.responsCode != 0 || error.errorType != RequestError::HTTPError;
    const bool isAboutRequest = error.responsCode >= 400 && error.responsCode < 500 && error.responsCode != 401;
    return mayHaveCounted ? isAboutRequest : isAnswered;
}

}

Async<bool> DonationProtocol::send(OpenDonation donation) {
    _open.Donations.push_back(donation);
    // The donation must be saved before it is sent: if the game ends before the answer, the next start settles it by
    // the saved record.
    if (const bool isSaved = co_await _saver.SilentSave(); !isSaved) co_return false;
    co_return co_await askUntilKnown(donation, false);
}

void DonationProtocol::finish(const OpenDonation& donation) {
    std::erase(_open.Donations, donation);
    _saver.Save();
}

Async<bool> DonationProtocol::askUntilKnown(OpenDonation donation, bool mayHaveCounted) {
    const int score = int(std::min<double>(donation.Amount, std::numeric_limits<int>::max()));
    for (;; mayHaveCounted = true) {
        try {
            const AddScoreResponse answer = co_await _backend.AddScore(donation.SeasonID, score, donation.Key);
            if (!answer.success) throw RequestDeclined("The score was not accepted.");
            co_return true;
        } catch (const RequestError& error) {
            Log::error(
                failureText(QStringLiteral("Failed to donate to wonder of season %1").arg(donation.SeasonID), error));
            if (isRefused(error, mayHaveCounted)) co_return false;
        }
        co_await seconds(SeasonBackend::RetryDelay);
    }
}

}
