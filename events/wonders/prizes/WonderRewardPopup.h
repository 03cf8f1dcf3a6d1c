#pragma once

#include "events/wonders/model/Wonder.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class CurrencyFormattingService;
class DataSaveHandler;
class RewardService;
class WonderRepository;

/// The popup with the player's result in a finished season. It grants the reward once, also when it is just closed.
class WonderRewardPopup : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int grade MEMBER _grade NOTIFY changed)
    /// The player's place; 1 is the first.
    Q_PROPERTY(QString place MEMBER _place NOTIFY changed)
    Q_PROPERTY(QString endDate MEMBER _endDate NOTIFY changed)
    /// The WonderRewardEntry of the player's rank, if there is one.
    Q_PROPERTY(QVariantList entries MEMBER _entries NOTIFY changed)
    Q_PROPERTY(bool collected MEMBER _collected NOTIFY collectedChanged)
public:
    struct ConstructionData {
        WonderSeasonPtr Season;
        /// The player's rank; 0 is the first place.
        int Rank;
    };

    void Construct(const ConstructionData& data, WonderRepository& wonders, RewardService& rewards,
                   const CurrencyFormattingService& format, DataSaveHandler& saver);

    Q_INVOKABLE void collect();
    void close() override;

signals:
    void changed();
    void collectedChanged();
    /// Emitted with the granted RewardDisplays. The look shows their flights and then closes the popup.
    void paid(const QVariantList& rewards);

protected:
    INJECT(WonderRewardPopup)

private:
    Wonder* _wonder = nullptr;
    RewardService* _rewards = nullptr;
    const CurrencyFormattingService* _format = nullptr;
    DataSaveHandler* _saver = nullptr;
    int _seasonID = 0;
    RewardConfig _reward;

    int _grade = 0;
    QString _place, _endDate;
    QVariantList _entries;
    bool _collected = false;
};

}
