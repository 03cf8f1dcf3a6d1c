#include "events/wonders/prizes/WonderRewardPopup.h"

#include "engine/device/Log.h"
#include "events/wonders/model/WonderRepository.h"
#include "events/wonders/prizes/WonderRewardEntry.h"
#include "rewards/displays/RewardDisplay.h"
#include "rewards/granting/RewardService.h"
#include "state/saving/DataSaveHandler.h"
#include "ui/popups/PopupCreationService.h"

namespace Quillmere {

void WonderRewardPopup::Construct(const ConstructionData& data, WonderRepository& wonders, RewardService& rewards,
                                  const CurrencyFormattingService& format, DataSaveHandler& saver) {
    _wonder = wonders.Wonder();
    _rewards = &rewards;
    _format = &format;
    _saver = &saver;
    _seasonID = data.Season->SeasionID;
    _grade = data.Season->CurrentLevel;
    _place = QString::number(qint64(data.Rank) + 1);
    _endDate = data.Season->endDateText();
    if (const auto* distribution = data.Season->CurrentRewardDistributionConfig()) {
        if (const WonderRewardConfig* config = distribution->GetWonderRewardConfigOfRank(data.Rank)) {
            _reward = config->Reward.value_or(RewardConfig());
            _entries << QVariant::fromValue(
                WonderRewardEntry::Of(*config, int(config - distribution->WonderRewards.data())));
        } else {
            Log::error("There is no WonderRewardConfig");
        }
    }
    emit changed();
}

void WonderRewardPopup::collect() {
    if (std::exchange(_collected, true)) return;
    emit collectedChanged();
    QVariantList flights;
    if (_wonder->removeParticipation(_seasonID)) {
        // The popup must also close when this version of the game cannot grant the reward.
        guarded([&] {
            _rewards->ClaimReward(_reward);
            flights = RewardDisplay::Of(_reward, *_format);
        });
        _saver->Save();
    }
    if (flights.isEmpty()) return StartOutAnimation();
    emit paid(flights);
}

void WonderRewardPopup::close() { _collected ? StartOutAnimation() : collect(); }

PopupViewModel& PopupCreationService::CreateWonderRewardPopup(WonderSeasonPtr season, int rank) {
    return make("WonderRewardPopupLook.qml", WonderRewardPopup::ConstructionData{std::move(season), rank});
}

}
